import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import type { ProductScan } from './ProductScan';

/** What a screen reader calls a package: its name, unless the user may not see it. */
export function useShownName(scan: ProductScan): string | undefined {
  const text = useText();
  const { isUnderAgeRestriction } = useSelect(selectCheckUserRestrictedView, { scan });
  return isUnderAgeRestriction ? text(messages.app.scanner.productCard.ageRestricted.title) : scan.name;
}
