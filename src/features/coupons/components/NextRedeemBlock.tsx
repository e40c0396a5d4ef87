import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { NextPossibleRedeem } from '#/api/records/nextPossibleRedeem';
import type { Voucher } from '#/api/records/voucher';
import { TAG_TYPE } from '#/core/constants';
import { useToday } from '#/core/dates/useToday';
import { useText } from '#/i18n/messages';
import { CardTag } from '#/ui/cardTag/CardTag';
import { PS } from '#/ui/text/Text';
import { getIsCouponRedeemed } from '../availability';
import { getValidUntil } from '../getValidUntil';

export const NEXT_REDEEM_BLOCK_MODES = { NOT_AVAILABLE: 'notAvailable', AVAILABLE: 'available' } as const;

type Props = {
  nextPossibleRedeem?: NextPossibleRedeem;
  data?: Partial<Pick<Voucher, 'price' | 'redeemEndDate'>>;
  isCouponRedeemed?: boolean;
  modes?: readonly (typeof NEXT_REDEEM_BLOCK_MODES)[keyof typeof NEXT_REDEEM_BLOCK_MODES][];
  centered?: boolean;
  showValidUntil?: boolean;
  showPrice?: boolean;
  styleWrapper?: StyleProp<ViewStyle>;
};

const ALL_MODES = Object.values(NEXT_REDEEM_BLOCK_MODES);

/** Until when a coupon can be had and at what price, unless the user has had it. */
export function NextRedeemBlock({
  nextPossibleRedeem,
  data: { price, redeemEndDate } = {},
  isCouponRedeemed,
  modes = ALL_MODES,
  centered = false,
  showValidUntil = true,
  showPrice = true,
  styleWrapper,
}: Props) {
  const text = useText();
  const today = useToday();
  const isRedeemed = isCouponRedeemed || getIsCouponRedeemed(nextPossibleRedeem?.date, today);
  return (
    <View style={[centered && styles.centred, styleWrapper]}>
      {modes.includes(NEXT_REDEEM_BLOCK_MODES.AVAILABLE) && !isRedeemed && redeemEndDate && (
        <View style={styles.row}>
          <PS>{showValidUntil && getValidUntil(redeemEndDate, text)}</PS>
          <CardTag tagType={TAG_TYPE.POINTS} tagText={price?.points} isVisible={showPrice} isRemoveBoarder />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
