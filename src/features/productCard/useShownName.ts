import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import type { ProductScan } from './ProductScan';

/** What a package is called: its name, or its code where it has none, unless the user may not see it. */
export function useShownName(scan: ProductScan): string | undefined {
  const text = useText();
  const { isUnderAgeRestriction } = useSelect(selectCheckUserRestrictedView, { scan });
  const { name, code } = scan;
  if (isUnderAgeRestriction) return text(messages.app.scanner.productCard.ageRestricted.title);
  return name === '-' ? code : name;
}
