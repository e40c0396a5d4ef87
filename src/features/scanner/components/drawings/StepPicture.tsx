import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { Flitt } from '#/assets/illustrations/Flitt';
import { PackageDrawing } from '#/assets/illustrations/PackageDrawing';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { disc, scale } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';

const Badge = ({ icon, color }: { icon: IconName; color: string }) => (
  <View style={[styles.badge, { backgroundColor: color }]}>
    <Icon name={icon} size={32} color={colors.TEXT_WHITE} />
  </View>
);

const SCENES = {
  scan: (
    <>
      <PackageDrawing name="jar" height={56} />
      <PackageDrawing name="carton" height={104} />
      <Badge icon="scanner" color={colors.BACKGROUND_BLACK} />
      <PackageDrawing name="can" height={80} />
    </>
  ),
  photo: (
    <>
      <PackageDrawing name="can" height={72} />
      <Badge icon="barcode" color={colors.BACKGROUND_BLACK} />
      <Badge icon="camera" color={colors.MAIN_PURPLE_300} />
      <PackageDrawing name="bottle" height={112} />
    </>
  ),
  station: (
    <>
      <PackageDrawing name="bottle" height={96} />
      <Badge icon="pin" color={colors.BRAND_RED} />
      <Badge icon="recycle-filled" color={colors.BACKGROUND_GREEN_MEDIUM} />
    </>
  ),
  reward: (
    <>
      <Flitt />
      <Badge icon="currency" color={colors.MAIN_YELLOW_300} />
      <Badge icon="heart-filled" color={colors.BRAND_RED} />
    </>
  ),
} satisfies Record<string, ReactNode>;

export type Scene = keyof typeof SCENES;

/** Heads one step of the instructions. Unless it is still, its scene grows into place. */
export function StepPicture({ scene, isStill = false }: { scene: Scene; isStill?: boolean }) {
  const size = useSharedValue(isStill ? 1 : 0.7);
  const grown = useAnimatedStyle(() => ({ transform: [{ scale: size.value }] }));
  useEffect(() => size.set(withSpring(1)), [size]);
  return (
    <LinearGradient colors={[colors.MAIN_GREEN_100, colors.BACKGROUND_CONFIRM_LIGHT]} style={styles.ground}>
      <Animated.View style={[styles.row, grown]}>{SCENES[scene]}</Animated.View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  ground: {
    height: scale(160),
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: sizes.SPACING_BASE,
    borderTopLeftRadius: sizes.RADIUS_L,
    borderTopRightRadius: sizes.RADIUS_L,
    overflow: 'hidden',
  },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: sizes.SPACING_S },
  badge: { ...disc(56), marginBottom: sizes.SPACING_BASE },
});
