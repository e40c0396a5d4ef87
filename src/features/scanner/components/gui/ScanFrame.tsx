import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { centred, colors } from '#/ui/theme/theme';

export const FRAME_SIZE = 220;
const RADIUS = 28;

/** Dims all that lies around. */
export const VEIL = '0 0 0 1000px rgba(16, 19, 24, 0.45)';

/** Four round corners. */
const CORNERS =
  'M4 60V32A28 28 0 0 1 32 4h28M160 4h28a28 28 0 0 1 28 28v28M216 160v28a28 28 0 0 1-28 28h-28M60 216H32a28 28 0 0 1-28-28v-28';

/** Shows where a code belongs, and dims what lies around. */
export const ScanFrame = ({ children }: PropsWithChildren) => (
  <View style={styles.frame}>
    <View style={StyleSheet.absoluteFill}>
      <Svg width={FRAME_SIZE} height={FRAME_SIZE}>
        <Path d={CORNERS} fill="none" stroke={colors.BACKGROUND_WHITE} strokeWidth={5} strokeLinecap="round" />
      </Svg>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  frame: {
    width: FRAME_SIZE,
    height: FRAME_SIZE,
    ...centred,
    borderRadius: RADIUS + 4,
    boxShadow: VEIL,
  },
});
