import { pendingReviewFields } from '#/features/productCard/pendingReviewFields';
import type { ProductScan } from '#/features/productCard/ProductScan';

const SURVEY = 20000;
const LONG = 8000;
const SHORT = 4000;

/** What the user has not seen before. */
export type FirstTimes = {
  isFirstScan: boolean;
  isFirstConnectedBrandScan: boolean;
  isFirstTimeReachLimits: boolean;
};

type Circumstances = FirstTimes & { isSurveyDue: boolean; hasInstructions: boolean };

export const isLimitExplained = ({ overLimit, overLimitError }: ProductScan) =>
  Boolean(overLimit && overLimitError?.title);

/** How long a card stays open that nobody touches, in milliseconds. */
export function cardDuration(scan: ProductScan, now: Circumstances): number {
  if (now.isSurveyDue) return SURVEY;
  const isNews =
    now.isFirstScan ||
    (now.isFirstTimeReachLimits && isLimitExplained(scan)) ||
    (now.isFirstConnectedBrandScan && scan.companyConnected);
  if (isNews) return LONG;

  const isAboutBrand = scan.companyConnected || now.hasInstructions || Object.keys(scan.gpcCategory ?? {}).length > 0;
  return !isAboutBrand && pendingReviewFields(scan)?.length ? LONG : SHORT;
}
