import { useSelect } from '#/core/store/useSelect';
import { nameOrCode } from '#/core/text/nameOrCode';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import type { ProductScan } from './ProductScan';

const { ageRestricted, unnamed } = messages.app.scanner.productCard;

/** What a package is called, unless the user may not see it. */
export function useShownName(scan: ProductScan): string | undefined {
  const text = useText();
  const { isUnderAgeRestriction } = useSelect(selectCheckUserRestrictedView, { scan });
  return isUnderAgeRestriction ? text(ageRestricted.title) : nameOrCode(scan);
}

/** The same for a screen reader, to whom the digits of a barcode would be one huge number. */
export function useSpokenName(scan: ProductScan): string | undefined {
  const text = useText();
  const shownName = useShownName(scan);
  return shownName && shownName === scan.code ? text(unnamed) : shownName;
}
