import { useDispatch } from 'react-redux';
import type { Voucher } from '#/api/records/voucher';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { selectCart } from './receiptsSelectors';
import { ReceiptsActions } from './receiptsSlice';

const { added, removed } = messages.app.cashback.notification;
const { CASHBACK_LIST_UPDATED, CASHBACK_LIST_CLEARED } = ANALYTICS_EVENTS;

/** A cashback coupon's place in the cart. `toggle` puts it in or takes one of it out, and says so. */
export function useCartEntry(voucher: Voucher) {
  const dispatch = useDispatch();
  const text = useText();
  const cart = useSelect(selectCart);
  const isInCart = Boolean(cart[voucher.id]?.amount);

  function toggle() {
    const notice = { message: text(isInCart ? removed : added), toaster: true, autoClose: true };
    dispatch(isInCart ? ReceiptsActions.cartRemoveItem(voucher) : ReceiptsActions.cartSetAmount(voucher, 1));
    dispatch(AppNotificationActions.addNotification({ ...notice, icon: 'check', type: 'success' }));

    const others = Object.keys(cart).filter((id) => id !== voucher.id);
    if (!isInCart) void AnalyticsService.sendEvent(CASHBACK_LIST_UPDATED, { couponId: voucher.id, ...others });
    else if (others.length) void AnalyticsService.sendEvent(CASHBACK_LIST_UPDATED, { couponId: others });
    else void AnalyticsService.sendEvent(CASHBACK_LIST_CLEARED);
  }

  return {
    isInCart,
    toggle,
    /** What every event about the coupon and the cart carries. */
    facts: { CostPoints: voucher.price?.points, cashback: voucher.cashback?.cash, couponId: voucher.id },
  };
}
