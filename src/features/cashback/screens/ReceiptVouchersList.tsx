import { StyleSheet, View } from 'react-native';
import { couponOpenSource } from '#/core/constants';
import type { ListedVoucher } from '#/features/coupons/availability';
import { sizes } from '#/ui/theme/theme';
import { CashbackCard } from '../components/CashbackCard';

/** Cashback coupons one under the other, for a screen that scrolls. As a route of its own it has none. */
export function ReceiptVouchersList({ vouchersActive }: { vouchersActive?: ListedVoucher[] }) {
  if (!vouchersActive?.length) return null;
  return (
    <View style={styles.list}>
      {vouchersActive.map((coupon) => (
        <CashbackCard
          key={coupon.id}
          coupon={coupon}
          source={couponOpenSource.rewardsScreen}
          styleWrapper={styles.card}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: sizes.SPACING_BASE, paddingHorizontal: sizes.SPACING_BASE },
  card: { marginBottom: sizes.SPACING_M },
});
