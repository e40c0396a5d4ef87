import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useDispatch } from 'react-redux';
import type { Voucher } from '#/api/records/voucher';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { useSelect } from '#/core/store/useSelect';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { selectCart } from '#/features/cashback/receiptsSelectors';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button, BUTTON_VARIANTS } from '#/ui/button';

const { cashback: texts } = messages.app;
const { CASHBACK_LIST_CLEARED, CASHBACK_LIST_UPDATED, CLICK_ADD_CASHBACK_COUPON, CLICK_REMOVE_CASHBACK_COUPON } =
  ANALYTICS_EVENTS;

type Props = {
  coupon: Voucher;
  /** Where the button stands, for reports. */
  origin?: string;
  style?: StyleProp<ViewStyle>;
};

/** Puts a cashback coupon on the list for the user's next receipt, or takes it off. */
export function CashbackButton({ coupon, origin, style }: Props) {
  const text = useText();
  const dispatch = useDispatch();
  const cart = useSelect(selectCart);
  const { id, price, cashback } = coupon;
  const isInCart = Boolean(cart[id]?.amount);

  const tell = (message: TextDescriptor) =>
    dispatch(
      AppNotificationActions.addNotification({
        message: text(message),
        icon: 'check',
        type: 'success',
        toaster: true,
        autoClose: true,
      }),
    );

  async function add() {
    dispatch(ReceiptsActions.cartSetAmount(coupon, 1));
    tell(texts.notification.added);
    await AnalyticsService.sendEvent(CASHBACK_LIST_UPDATED, { ...Object.keys(cart), couponId: id });
    dispatch(BalanceActions.setIsRedDotOnRewardsTab(true));
  }

  async function remove() {
    dispatch(ReceiptsActions.cartRemoveItem(coupon));
    tell(texts.notification.removed);
    const remaining = Object.keys(cart).filter((key) => key !== id);
    if (remaining.length) await AnalyticsService.sendEvent(CASHBACK_LIST_UPDATED, { couponId: remaining });
    else await AnalyticsService.sendEvent(CASHBACK_LIST_CLEARED);
  }

  return (
    <Button
      variant={isInCart ? BUTTON_VARIANTS.PRIMARY : BUTTON_VARIANTS.SECONDARY}
      size="small"
      iconRight={isInCart ? 'check' : 'plus'}
      iconRightSize={20}
      rightComponentStyle={styles.icon}
      styleWrapper={[styles.button, style]}
      accessibilityLabel={text(isInCart ? texts.remove : texts.add)}
      onPress={isInCart ? remove : add}
      analyticsEvent={isInCart ? CLICK_REMOVE_CASHBACK_COUPON : CLICK_ADD_CASHBACK_COUPON}
      analyticsEventPayload={{
        CostPoints: price?.points,
        cashback: cashback?.cash,
        couponId: id,
        origin,
        reason: isInCart ? 'userRemoved' : 'userAdded',
      }}
    />
  );
}

const styles = StyleSheet.create({
  button: { width: 32, height: 32, paddingHorizontal: 0, paddingVertical: 0, borderRadius: 16 },
  icon: { marginLeft: 0 },
});
