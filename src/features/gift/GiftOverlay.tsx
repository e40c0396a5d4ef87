import { useSelect } from '#/core/store/useSelect';
import { isLoggedIn, selectGiftError, selectGiftPromoCode } from '#/core/user/userSelectors';
import { lazyComponent } from '#/platform/lazyComponent';

const Gift = lazyComponent(() => import('./components/Gift'), 'Gift');

/** Shows a gift, or why there is none. Of a link that the service never judged, other popups have told already. */
export function GiftOverlay() {
  const isUser = useSelect(isLoggedIn);
  const code = useSelect(selectGiftPromoCode);
  const error = useSelect(selectGiftError);
  const isVisible = isUser && (code || error?.errorCode || error?.title || error?.text);
  return isVisible ? <Gift key={code} giftPromoCode={code} giftError={error} /> : null;
}
