import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useDispatch } from 'react-redux';
import type { Voucher } from '#/api/records/voucher';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { useCartEntry } from '#/features/cashback/useCartEntry';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';

const { cashback: texts } = messages.app;
const { CLICK_ADD_CASHBACK_COUPON, CLICK_REMOVE_CASHBACK_COUPON } = ANALYTICS_EVENTS;

type Props = {
  coupon: Voucher;
  /** Where the button stands, for reports. */
  origin?: string;
  style?: StyleProp<ViewStyle>;
};

/** Puts a suggested cashback coupon into the cart, or takes one of it out. */
export function CashbackToggle({ coupon, origin, style }: Props) {
  const text = useText();
  const dispatch = useDispatch();
  const { isInCart, toggle, facts } = useCartEntry(coupon);

  function press() {
    toggle();
    if (!isInCart) dispatch(BalanceActions.setIsRedDotOnRewardsTab(true));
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
      onPress={press}
      analyticsEvent={isInCart ? CLICK_REMOVE_CASHBACK_COUPON : CLICK_ADD_CASHBACK_COUPON}
      analyticsEventPayload={{ ...facts, origin, reason: isInCart ? 'userRemoved' : 'userAdded' }}
    />
  );
}

const styles = StyleSheet.create({
  button: { width: 32, height: 32, paddingHorizontal: 0, paddingVertical: 0, borderRadius: 16 },
  icon: { marginLeft: 0 },
});
