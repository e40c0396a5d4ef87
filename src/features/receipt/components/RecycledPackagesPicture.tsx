import { StyleSheet, View } from 'react-native';
import type { ScanRecord } from '#/api/records/scan';
import { FlittOnEarth } from '#/assets/illustrations/FlittOnEarth';
import { SunriseBand } from '#/assets/illustrations/SunriseBand';
import { PackagePicture } from '#/features/recyclingBag/components/PackagePicture';
import { circle, windowHeight } from '#/ui/theme/scaling';
import { centred, colors } from '#/ui/theme/theme';
import { PopIn } from './PopIn';

const HEIGHT = 244;
/** A low window keeps its room for the rewards. */
const SCALE = Math.min(1, Math.max(0.5, (windowHeight - 420) / 400));
const DISC = 56;

/** Of the packages' middles, from the middle of the picture's foot, in the order in which they are filled. */
const PLACES = [
  [-104, 150],
  [104, 150],
  [-140, 88],
  [140, 88],
  [-72, 208],
  [72, 208],
] as const;

/** The mascot on the world, among the packages that were just recycled. */
export function RecycledPackagesPicture({ scans }: { scans: ScanRecord[] }) {
  const shown = scans.filter(({ image, gpcCategory }) => image && !gpcCategory?.age_restriction);
  return (
    <View aria-hidden style={styles.frame}>
      <View style={StyleSheet.absoluteFill}>
        <SunriseBand />
      </View>
      <View style={styles.scene}>
        <FlittOnEarth />
        {PLACES.slice(0, shown.length).map(([x, y], turn) => (
          <PopIn key={turn} turn={turn} style={[styles.disc, { marginLeft: x - DISC / 2, bottom: y - DISC / 2 }]}>
            <PackagePicture image={shown[turn]?.image} />
          </PopIn>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { height: HEIGHT * SCALE, justifyContent: 'flex-end', overflow: 'hidden' },
  scene: { alignItems: 'center', transformOrigin: 'bottom', transform: [{ scale: SCALE }] },
  disc: {
    ...circle(DISC),
    position: 'absolute',
    left: '50%',
    ...centred,
    backgroundColor: colors.BACKGROUND_WHITE,
    boxShadow: '0 4px 10px #285F3C26',
  },
});
