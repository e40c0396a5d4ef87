import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { NextPossibleRedeem } from '#/api/records/nextPossibleRedeem';
import type { Voucher } from '#/api/records/voucher';
import { selectIsShowPoints } from '#/core/appInfo/accessLevels';
import { useToday } from '#/core/dates/useToday';
import { isSameId } from '#/core/data/isSameId';
import { useSelect } from '#/core/store/useSelect';
import { selectMissingCoins } from '#/features/balance/balanceSelectors';
import { useFetchedBalance } from '#/features/balance/useFetchedBalance';
import { selectCart, selectCartFreeBalance } from '#/features/cashback/receiptsSelectors';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import { useCartEntry } from '#/features/cashback/useCartEntry';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { FN } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';
import { getIsCouponRedeemed } from '../../availability';
import { selectActiveVouchers } from '../../couponListSelectors';
import { shortageText } from '../../shortageText';
import { CoinIcon } from './CoinIcon';

const origin = 'detailScreen';

/** With each change of the cart its coupons get their current records, and those no longer on offer leave. */
function useSyncCart() {
  const dispatch = useDispatch();
  const cart = useSelect(selectCart);
  const activeVouchers = useSelect(selectActiveVouchers);
  const firstCart = useRef(cart);

  const refresh = useEffectEvent(() => {
    for (const [id, { data }] of Object.entries(cart)) {
      const current = activeVouchers.find((voucher) => isSameId(voucher.id, id));
      // Each page has its own copy of a record. Two open ones would write theirs in turn, without end.
      if (JSON.stringify(current) !== JSON.stringify(data)) {
        dispatch(ReceiptsActions.cartSetCustomVoucherData(id, current));
      }
    }
  });
  useEffect(() => {
    if (cart !== firstCart.current) refresh();
  }, [cart]);
}

type Props = { data: Voucher; nextPossibleRedeem?: NextPossibleRedeem; cartInputEnabled?: boolean };

/** Puts a cashback coupon into the cart from its own page, or takes it out. */
export function VoucherDetailsCartBlock({ data, nextPossibleRedeem = {}, cartInputEnabled }: Props) {
  const text = useText();
  const { isInCart, toggle, facts } = useCartEntry(data);
  const balanceRemained = useSelect(selectCartFreeBalance);
  const isBalanceKnown = useFetchedBalance().phase === 'ready';
  const isShowPoints = useSelect(selectIsShowPoints);
  const points = data.price?.points ?? 0;
  const missing = useSelector(selectMissingCoins(points));
  const today = useToday();
  useSyncCart();
  if (!cartInputEnabled) return null;

  const areCoinsShort = isBalanceKnown && balanceRemained.points < points;
  const isCashShort = isBalanceKnown && balanceRemained.cash < (data.price?.cash ?? 0);
  const isOut = !nextPossibleRedeem.redeemsLeft || getIsCouponRedeemed(nextPossibleRedeem.date, today);

  return isInCart ? (
    <Button
      key="remove"
      variant={BUTTON_VARIANTS.SECONDARY}
      iconLeft="minus"
      iconStyle={styles.remove}
      styleText={styles.remove}
      analyticsEvent={ANALYTICS_EVENTS.CLICK_REMOVE_CASHBACK_COUPON}
      analyticsEventPayload={{ ...facts, origin, reason: 'userRemoved' }}
      onPress={toggle}
    >
      {text(messages.app.cashback.remove)}
    </Button>
  ) : (
    <>
      {areCoinsShort && !isOut ? (
        <FN style={styles.shortage}>
          {missing ? text(shortageText(missing), { amount: missing }) : text(messages.app.cashback.notEnoughPoints)}
        </FN>
      ) : null}
      <Button
        key="add"
        iconLeft={isShowPoints ? CoinIcon : undefined}
        textLeft={isShowPoints && points ? String(points) : undefined}
        disabled={isOut || areCoinsShort || isCashShort}
        analyticsEvent={ANALYTICS_EVENTS.CLICK_ADD_CASHBACK_COUPON}
        analyticsEventPayload={{ ...facts, origin }}
        onPress={toggle}
      >
        {text(messages.app.cashback.add)}
      </Button>
    </>
  );
}

const styles = StyleSheet.create({
  remove: { color: colors.TEXT_ERROR },
  shortage: { textAlign: 'center', color: colors.TEXT_GREY_MEDIUM },
});
