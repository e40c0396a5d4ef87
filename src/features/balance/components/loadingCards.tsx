import { StyleSheet, View } from 'react-native';
import { Loader } from '#/ui/Loader';
import { scale } from '#/ui/theme/scaling';
import { colors, SHADOWS_DEPTHS, sizes } from '#/ui/theme/theme';

const Bar = ({ width }: { width: `${number}%` }) => <View style={[styles.bar, { width }]} />;

/** Stands for a voucher while the list loads. */
export const LoadingCard = () => (
  <View aria-hidden style={styles.group}>
    <View style={[styles.card, styles.voucher]}>
      <Loader color={colors.TEXT_GREEN} />
      <View style={styles.tag} />
    </View>
    <Bar width="80%" />
    <Bar width="60%" />
  </View>
);

/** Stands for a charity while the list loads. */
export const DonationLoadingCard = () => (
  <View aria-hidden style={[styles.card, styles.charity]}>
    <View style={styles.cover}>
      <Loader color={colors.TEXT_GREEN} />
    </View>
    <View style={styles.texts}>
      <Bar width="50%" />
      <Bar width="70%" />
    </View>
  </View>
);

const grey = { backgroundColor: colors.BACKGROUND_GREY_DARK };

const styles = StyleSheet.create({
  card: { ...SHADOWS_DEPTHS.low, borderRadius: sizes.RADIUS_L, backgroundColor: colors.BACKGROUND_WHITE },
  bar: { ...grey, height: scale(16), borderRadius: sizes.RADIUS_S },
  group: { gap: scale(8), marginHorizontal: sizes.SPACING_BASE, marginBottom: scale(24) },
  voucher: { height: scale(192), justifyContent: 'center' },
  tag: {
    ...grey,
    position: 'absolute',
    right: scale(16),
    bottom: scale(16),
    width: scale(64),
    height: scale(32),
    borderRadius: sizes.RADIUS_M,
  },
  charity: { height: scale(229), margin: scale(16) },
  cover: {
    ...grey,
    height: scale(148),
    justifyContent: 'center',
    borderTopLeftRadius: sizes.RADIUS_L,
    borderTopRightRadius: sizes.RADIUS_L,
  },
  texts: { gap: scale(12), padding: scale(16) },
});
