import { StyleSheet, View } from 'react-native';
import { useSelect } from '#/core/store/useSelect';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { sizes } from '#/ui/theme/theme';
import { VyRedeemCountdown } from '../components/details/VyRedeemCountdown';
import { VyVoucherInfo } from '../components/details/VyVoucherInfo';
import { hasCode } from '../couponCode';
import { selectRedeem, selectVoucherForRedeem } from '../redeemsSelectors';

type Props = { route: { params?: { id?: string } } };

/** A coupon that the user has taken, with its code. */
export function RedeemedCoupon({ route: { params } }: Props) {
  const redeem = useSelect(selectRedeem, params);
  const voucher = useSelect(selectVoucherForRedeem, params);
  if (!redeem || !voucher) return null;
  return (
    <ScrollContainer>
      {hasCode(voucher) && <VyRedeemCountdown voucherData={voucher} redeemData={redeem} />}
      <View style={styles.info}>
        <VyVoucherInfo data={voucher} redeem={redeem} />
      </View>
    </ScrollContainer>
  );
}

const styles = StyleSheet.create({ info: { padding: sizes.SPACING_BASE } });
