import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import type { Voucher } from '#/api/records/voucher';
import { selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { CircleIconButton } from '#/ui/button/CircleIconButton';
import { colors } from '#/ui/theme/theme';
import { cartOrigin } from '../cartOrigin';
import { useCartEntry } from '../useCartEntry';

const { cashback } = messages.app;
const { CLICK_ADD_CASHBACK_COUPON, CLICK_REMOVE_CASHBACK_COUPON } = ANALYTICS_EVENTS;

type Props = { voucher: Voucher; tab?: string; style?: StyleProp<ViewStyle> };

/** Puts a cashback coupon into the cart, or takes one of it out. */
export function CartToggle({ voucher, tab, style }: Props) {
  const text = useText();
  const { isInCart, toggle, facts } = useCartEntry(voucher);

  function press() {
    toggle();
    void AnalyticsService.sendEvent(isInCart ? CLICK_REMOVE_CASHBACK_COUPON : CLICK_ADD_CASHBACK_COUPON, {
      ...facts,
      origin: cartOrigin(selectActiveRouteName()(), tab),
      reason: isInCart ? 'userRemoved' : 'userAdded',
    });
  }

  return (
    <CircleIconButton
      iconName={isInCart ? 'check' : 'plus'}
      accessibilityLabel={`${text(isInCart ? cashback.remove : cashback.add)}, ${voucher.title}`}
      iconStyle={isInCart ? styles.check : styles.plus}
      styleWrapper={[isInCart && styles.filled, style]}
      onPress={press}
    />
  );
}

const styles = StyleSheet.create({
  filled: { backgroundColor: colors.BACKGROUND_GREEN_MEDIUM },
  check: { fontSize: 20, color: colors.TEXT_WHITE },
  plus: { fontSize: 20, color: colors.TEXT_GREEN },
});
