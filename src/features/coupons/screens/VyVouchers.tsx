import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { useOnMount } from '#/core/components/useOnMount';
import { useRequestBrands } from '#/features/brands/useRequestBrands';
import { sizes } from '#/ui/theme/theme';
import { CouponsTop } from '../components/CouponsTop';
import { UnusedRedeemsList } from '../components/UnusedRedeemsList';
import { VouchersList } from '../components/VouchersList';
import { RedeemsActions } from '../redeemsSlice';
import { VouchersActions } from '../vouchersSlice';

/** All coupons outside the store's tabs, under those that the user holds. */
export function VyVouchers() {
  const dispatch = useDispatch();
  const requestBrands = useRequestBrands();

  useOnMount(() => {
    requestBrands();
    dispatch(VouchersActions.getVouchersData());
    dispatch(RedeemsActions.getNextPossibleRedeems());
  });

  return (
    <VouchersList
      ListHeaderComponent={
        <>
          <CouponsTop />
          <UnusedRedeemsList />
        </>
      }
      ListHeaderComponentStyle={styles.top}
    />
  );
}

const styles = StyleSheet.create({ top: { marginBottom: sizes.SPACING_BASE } });
