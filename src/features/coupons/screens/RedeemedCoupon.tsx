import { StyleSheet, View } from 'react-native';
import { useAppState } from '#/core/app/useAppState';
import { useWhen } from '#/core/components/useWhen';
import { joinFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { sizes } from '#/ui/theme/theme';
import { MissingCoupon } from '../components/details/MissingCoupon';
import { VyRedeemCountdown } from '../components/details/VyRedeemCountdown';
import { VyVoucherInfo } from '../components/details/VyVoucherInfo';
import { hasCode } from '../couponCode';
import { selectRedeem, selectVoucherForRedeem } from '../redeemsSelectors';
import { settleOrder } from '../settleOrder';
import { useFetchedRedeems, useFetchedVouchers } from '../useCouponLists';

/** A coupon that the user has taken, with its code. */
export function RedeemedCoupon(params: { id: string | undefined }) {
  const redeem = useSelect(selectRedeem, params);
  const voucher = useSelect(selectVoucherForRedeem, params);
  const isInForeground = useAppState();
  // A link to share is another thing than the code that is shown here.
  useWhen(isInForeground && voucher && !redeem?.share && redeem?.id, () => settleOrder(redeem!));
  if (!redeem || !voucher) return <NoRedeem />;
  return (
    <ScrollContainer>
      {hasCode(voucher) && <VyRedeemCountdown voucherData={voucher} redeemData={redeem} />}
      <View style={styles.info}>
        <VyVoucherInfo data={voucher} redeem={redeem} />
      </View>
    </ScrollContainer>
  );
}

function NoRedeem() {
  return (
    <MissingCoupon {...joinFetched(useFetchedRedeems({ eachVisit: true }), useFetchedVouchers({ eachVisit: true }))} />
  );
}

const styles = StyleSheet.create({ info: { padding: sizes.SPACING_BASE } });
