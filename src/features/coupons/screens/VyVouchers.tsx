import { StyleSheet } from 'react-native';
import { useOnMount } from '#/core/components/useOnMount';
import { useRequestBrands } from '#/features/brands/useRequestBrands';
import { sizes } from '#/ui/theme/theme';
import { CouponListHeader } from '../components/CouponListHeader';
import { UnusedRedeemsList } from '../components/UnusedRedeemsList';
import { VouchersList } from '../components/VouchersList';
import { useFetchedVouchers } from '../useCouponLists';

/** All coupons outside the store's tabs, under those that the user holds. */
export function VyVouchers() {
  useOnMount(useRequestBrands());
  useFetchedVouchers({ eachVisit: true });

  return (
    <VouchersList
      ListHeaderComponent={
        <>
          <CouponListHeader />
          <UnusedRedeemsList />
        </>
      }
      ListHeaderComponentStyle={styles.top}
    />
  );
}

const styles = StyleSheet.create({ top: { marginBottom: sizes.SPACING_BASE } });
