import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Illustration } from '#/ui/picture/Illustration';
import { immutablePicture } from '#/ui/picture/immutablePicture';
import { circle } from '#/ui/theme/scaling';
import { colors } from '#/ui/theme/theme';
import { PublicStationDrawing } from './search/PublicStationDrawing';

const SIZE = 96;
const RING = 4;
const INSIDE = SIZE - 2 * RING;

/** A station as its owner has photographed it, over the drawing that stands in for a photo. */
export function StationPhoto({ image, style }: { image?: string; style?: StyleProp<ViewStyle> }) {
  /** A photo may be replaced at any time under the same address: each opening shows the present one. */
  const [openedAt] = useState(() => Date.now());
  return (
    <View style={[styles.ring, style]}>
      <PublicStationDrawing size={INSIDE} />
      {image ? (
        <View style={StyleSheet.absoluteFill}>
          <Illustration source={immutablePicture(`${image}?date=${openedAt}`)} width={INSIDE} height={INSIDE} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: {
    ...circle(SIZE),
    overflow: 'hidden',
    borderWidth: RING,
    borderColor: colors.BACKGROUND_WHITE,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
});
