import { StyleSheet, View } from 'react-native';
import { Flitt } from '#/assets/illustrations/Flitt';
import { Earth } from '#/assets/illustrations/Earth';
import { PackageDrawing } from '#/assets/illustrations/PackageDrawing';
import { SortingBins } from '#/assets/illustrations/SortingBins';
import { Icon } from '#/ui/picture/Icon';
import { disc } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { isLowWindow } from '../slides';

const SCENES = {
  scan: {
    ground: colors.MAIN_GREEN_100,
    badge: { icon: 'barcode', color: colors.MAIN_BLACK },
    things: [
      <PackageDrawing key="can" name="can" height={70} />,
      <PackageDrawing key="carton" name="carton" height={110} />,
    ],
  },
  reward: {
    ground: colors.BACKGROUND_WARNING_LIGHT,
    badge: { icon: 'currency', color: colors.MAIN_YELLOW_300 },
    things: <Flitt width={112} height={110} />,
  },
  climate: {
    ground: colors.MAIN_BLUE_100,
    badge: { icon: 'leaf', color: colors.MAIN_GREEN_300 },
    things: <Earth />,
  },
  station: {
    ground: colors.MAIN_BEIGE_100,
    badge: { icon: 'pin', color: colors.BRAND_RED },
    things: <SortingBins />,
  },
  ownStation: {
    ground: colors.MAIN_PURPLE_100,
    badge: { icon: 'add-station', color: colors.MAIN_PURPLE_300 },
    things: [<Flitt key="flitt" width={56} height={54} />, <SortingBins key="bins" width={100} height={48} />],
  },
  cashback: {
    ground: colors.MAIN_RED_100,
    badge: { icon: 'receipt', color: colors.MAIN_BLUE_300 },
    things: [
      <PackageDrawing key="bottle" name="bottle" height={116} />,
      <PackageDrawing key="jar" name="jar" height={64} />,
    ],
  },
} as const;

/** The picture over a slide: things on a disc, and a badge that tells what the slide is about. */
export function SlideDrawing({ scene }: { scene: keyof typeof SCENES }) {
  const { ground, badge, things } = SCENES[scene];
  return (
    <View style={[styles.disc, { backgroundColor: ground }]}>
      <View style={styles.things}>{things}</View>
      <View style={[styles.badge, { backgroundColor: badge.color }]}>
        <Icon name={badge.icon} size={30} color={colors.TEXT_WHITE} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { ...disc(isLowWindow ? 180 : 220), marginBottom: sizes.SPACING_M },
  things: { flexDirection: 'row', alignItems: 'flex-end', gap: sizes.SPACING_XS },
  badge: {
    ...disc(60),
    position: 'absolute',
    top: 0,
    right: 0,
    borderWidth: 3,
    borderColor: colors.MAIN_WHITE,
  },
});
