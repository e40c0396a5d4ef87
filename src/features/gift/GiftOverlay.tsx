import { useSelect } from '#/core/store/useSelect';
import { isLoggedIn, selectGiftError, selectGiftPromoCode } from '#/core/user/userSelectors';
import { lazyComponent } from '#/platform/lazyComponent';

const Gift = lazyComponent(() => import('./components/Gift'), 'Gift');

/** Shows a gift, or why there is none. */
export function GiftOverlay() {
  const isUser = useSelect(isLoggedIn);
  const code = useSelect(selectGiftPromoCode);
  const error = useSelect(selectGiftError);
  return isUser && (code || error) ? <Gift key={code} giftPromoCode={code} giftError={error} /> : null;
}
