import { StyleSheet, View } from 'react-native';
import type { Voucher } from '#/api/records/voucher';
import { CashbackDrawing } from '#/assets/illustrations/cashbackDrawings';
import { Image } from '#/ui/picture/Image';
import { immutablePicture } from '#/ui/picture/immutablePicture';
import { centred, colors } from '#/ui/theme/theme';

/** Fills its card. A receipt outlasts the catalogue, so a coupon that has left it gets a drawing. */
export function CouponPicture({ coupon }: { coupon: Partial<Voucher> }) {
  const picture = immutablePicture(coupon.imageMain?.source);
  return picture ? (
    <Image source={picture} style={styles.whole} />
  ) : (
    <View style={[styles.whole, styles.standIn]}>
      <CashbackDrawing width={96} height={96} />
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { position: 'absolute', width: '100%', height: '100%' },
  standIn: { ...centred, backgroundColor: colors.MAIN_BLUE_100 },
});
