import { MISSING_DATA } from '#/features/packageData/missingData';
import type { ProductScan, ReviewField } from './ProductScan';

const { MATERIAL, PACKAGE_NAME, BRAND_NAME, PACKAGE_SIZE, IMAGE } = MISSING_DATA;

/** What a card can ask for. The service may know of more. */
const QUESTIONS: string[] = [MATERIAL, PACKAGE_NAME, BRAND_NAME, PACKAGE_SIZE, IMAGE];

/** What the user may still tell about a package, the next question first; null where nothing was ever asked. */
export function pendingReviewFields({ allowToChange, packageReviewFields }: ProductScan): ReviewField[] | null {
  if (!allowToChange || !packageReviewFields?.length) return null;
  return packageReviewFields.filter(
    ({ id, active, status }) => active && status === 'NO_REVIEW' && QUESTIONS.includes(id),
  );
}
