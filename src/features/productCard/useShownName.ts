import { useSelect } from '#/core/store/useSelect';
import { nameOrCode } from '#/core/text/nameOrCode';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import type { ProductScan } from './ProductScan';

/** What a package is called, unless the user may not see it. */
export function useShownName(scan: ProductScan): string | undefined {
  const text = useText();
  const { isUnderAgeRestriction } = useSelect(selectCheckUserRestrictedView, { scan });
  return isUnderAgeRestriction ? text(messages.app.scanner.productCard.ageRestricted.title) : nameOrCode(scan);
}
