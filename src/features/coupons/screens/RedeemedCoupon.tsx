import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useOnMount } from '#/core/components/useOnMount';
import { jointPhase } from '#/core/store/jointPhase';
import { usePhase } from '#/core/store/usePhase';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { EmptyState } from '#/ui/layout/EmptyState';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { sizes } from '#/ui/theme/theme';
import { VyRedeemCountdown } from '../components/details/VyRedeemCountdown';
import { VyVoucherInfo } from '../components/details/VyVoucherInfo';
import { hasCode } from '../couponCode';
import { selectRedeem, selectVoucherForRedeem } from '../redeemsSelectors';
import { ALL_REDEEMS, RedeemsActions } from '../redeemsSlice';
import { VouchersActions } from '../vouchersSlice';

/** A coupon that the user has taken, with its code. */
export function RedeemedCoupon(params: { id: string | undefined }) {
  const redeem = useSelect(selectRedeem, params);
  const voucher = useSelect(selectVoucherForRedeem, params);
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
  const text = useText();
  const dispatch = useDispatch();
  const phase = jointPhase(usePhase(RedeemsActions.getRedeems), usePhase(VouchersActions.getVouchers));

  function load() {
    dispatch(RedeemsActions.getRedeems(ALL_REDEEMS));
    dispatch(VouchersActions.getVouchersData());
  }
  useOnMount(load);

  return (
    <ScrollContainer tabIndex={0}>
      <ListPlaceholder phase={phase} onRetry={load}>
        <EmptyState title={text(messages.app.vouchers.noVouchers)} />
      </ListPlaceholder>
    </ScrollContainer>
  );
}

const styles = StyleSheet.create({ info: { padding: sizes.SPACING_BASE } });
