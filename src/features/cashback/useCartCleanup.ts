import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { isSameId } from '#/core/data/isSameId';
import { selectRequestStatus } from '#/core/store/phases';
import { useSelect } from '#/core/store/useSelect';
import { availabilityOf, type ListedVoucher } from '#/features/coupons/availability';
import { selectActiveVouchers } from '#/features/coupons/couponListSelectors';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { mayBeHandedIn } from './lostReceipts';
import { selectCart } from './receiptsSelectors';
import { ReceiptsActions } from './receiptsSlice';

/**
 * Holds the cart against each new list of coupons, and hands on those that it took out because they can't be had. A
 * screen under another one waits until it is in front, so that nothing is taken out or told twice. What a receipt on its
 * way uses up isn't sold out.
 */
export function useCartCleanup(origin: string, onRemoved: (removed: ListedVoucher[]) => void, tellsEnded = false) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const isSending = useSelector(selectRequestStatus(ReceiptsActions.createReceipt)) === 'asked';
  const cart = useSelect(selectCart);
  const coupons = useSelect(selectActiveVouchers);
  const checked = useRef<ListedVoucher[]>(undefined);

  function remove(coupon: ListedVoucher) {
    dispatch(ReceiptsActions.cartRemoveItem(coupon));
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_REMOVE_CASHBACK_COUPON, {
      CostPoints: coupon.price?.points,
      couponId: coupon.id,
      origin,
      cashback: coupon.cashback?.cash,
      reason: coupon.customVoucherData.showSoldOut ? 'soldOut' : 'userRemoved',
    });
  }

  const check = useEffectEvent(() => {
    const removed: ListedVoucher[] = [];
    for (const id of Object.keys(cart)) {
      if (mayBeHandedIn(id)) continue;
      const coupon = coupons.find((one) => isSameId(one.id, id));
      if (coupon?.customVoucherData.isDisabled) {
        remove(coupon);
        removed.push(coupon);
      } else {
        if (!coupon && tellsEnded) {
          const ended = cart[id]!.data as ListedVoucher;
          removed.push({ ...ended, customVoucherData: availabilityOf({ soldOut: true }) });
        }
        dispatch(ReceiptsActions.cartSetCustomVoucherData(id, coupon));
      }
    }
    if (removed.length) onRemoved(removed);
  });

  useEffect(() => {
    if (!isFocused || isSending || checked.current === coupons) return;
    checked.current = coupons;
    check();
  }, [isFocused, isSending, coupons]);
}
