import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useDispatch, useSelector } from 'react-redux';
import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import { navigate } from '#/core/navigation/navigationService';
import { MY_CASHBACK_LIST, UPLOAD_RECEIPT } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrencySymbol, selectUserExchangeRate } from '#/core/user/userSelectors';
import { selectIsRedDotOnRewardsTab, selectMissingCoins } from '#/features/balance/balanceSelectors';
import { BalanceActions } from '#/features/balance/balanceSlice';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { H4, H5, H6 } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { cartOrigin } from '../cartOrigin';
import { countOf } from '../receiptTotals';
import { selectCart, selectCashbackCartInfo } from '../receiptsSelectors';
import { RemovedCouponsSheet } from './RemovedCouponsSheet';

const { balance, cashback } = messages.app;
const { BACKGROUND_GREY_DARK, BACKGROUND_HIGHTLIGH_LIGHT, BACKGROUND_WHITE } = colors;
const HIGHLIGHT_MS = 2000;

/** Lights up once for a coupon that was added elsewhere, and then takes the dot off the rewards tab. */
function useCartHighlight(isEmpty: boolean) {
  const dispatch = useDispatch();
  const isFlagged = useSelect(selectIsRedDotOnRewardsTab);
  const progress = useSharedValue(0);

  useEffect(() => {
    if (!isFlagged) return;
    progress.set(withTiming(1, { duration: HIGHLIGHT_MS }));
    const timer = setTimeout(() => dispatch(BalanceActions.setIsRedDotOnRewardsTab(false)), HIGHLIGHT_MS);
    return () => clearTimeout(timer);
  }, [dispatch, isFlagged, progress]);

  const plain = isEmpty ? BACKGROUND_GREY_DARK : BACKGROUND_WHITE;
  return useAnimatedStyle(() => ({
    backgroundColor: isFlagged
      ? interpolateColor(progress.value, [0, 1], [BACKGROUND_HIGHTLIGH_LIGHT, BACKGROUND_WHITE])
      : plain,
  }));
}

type Props = { tab?: string; styleWrapper?: StyleProp<ViewStyle> };

/** The bar under the cashback screens: what the cart brings, and the way on to the receipt. */
export function CouponsCart({ tab, styleWrapper }: Props) {
  const text = useText();
  const rate = useSelect(selectUserExchangeRate);
  const currency = useSelect(selectCurrencySymbol);
  const host = useRoute().name;
  const cart = useSelect(selectCart);
  const { points, cash } = useSelect(selectCashbackCartInfo);
  const isAffordable = useSelector(selectMissingCoins(points)) === 0;
  const count = countOf(cart);
  const background = useCartHighlight(count === 0);
  const origin = cartOrigin(host, tab);
  const isOnList = host === MY_CASHBACK_LIST;

  return (
    <Animated.View style={[styles.bar, background, styleWrapper]}>
      {count === 0 ? (
        <H5 color={colors.TEXT_GREY_LIGHT} style={styles.empty}>
          {text(cashback.noCashbackAdded)}
        </H5>
      ) : (
        <>
          <AccessibleView aria-live="polite" style={styles.totals}>
            <H6 color={colors.TEXT_GREY_LIGHT}>{`${count} ${text(balance.vouchers.vouchersAmount.multiple.text)}`}</H6>
            <H4>{ExchangeCurrencyHelper.baseCurrencyConversionAndFormatting(cash, rate, currency)}</H4>
          </AccessibleView>
          <Button
            disabled={isOnList && !isAffordable}
            styleWrapper={styles.button}
            analyticsEvent={ANALYTICS_EVENTS.CLICK_ADD_RECEIPT}
            analyticsEventPayload={{
              coupons: Object.keys(cart),
              couponsAmount: count,
              costPoints: points,
              cashback: cash,
              origin,
            }}
            onPress={() => navigate(isOnList ? UPLOAD_RECEIPT : MY_CASHBACK_LIST)}
          >
            {text(cashback.addReceiptRedeem)}
          </Button>
        </>
      )}
      <RemovedCouponsSheet origin={origin} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: {
    zIndex: 100,
    width: '100%',
    ...inRow,
    paddingVertical: 18,
    paddingHorizontal: sizes.SPACING_BASE,
    borderTopWidth: 1,
    borderTopColor: colors.BORDER_GREY,
  },
  empty: { flex: 1, textAlign: 'center' },
  totals: { flex: 1 },
  button: { width: 200, paddingHorizontal: 10 },
});
