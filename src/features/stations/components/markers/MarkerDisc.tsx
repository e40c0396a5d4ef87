import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { centred, colors } from '#/ui/theme/theme';

/** The white disc that sets a station off from the map. Its shadow is drawn: phones take a flat picture of markers. */
export const MarkerDisc = ({ size, children }: { size: number; children: ReactNode }) => (
  <View style={[styles.frame, { width: size, height: size }]}>
    <View style={StyleSheet.absoluteFill}>
      <Svg width={size} height={size} viewBox="0 0 48 48">
        <Circle cx={24} cy={25.5} r={22} fill={colors.MAIN_BLACK} opacity={0.18} />
        <Circle cx={24} cy={24} r={22} fill={colors.MAIN_WHITE} />
      </Svg>
    </View>
    <View>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  frame: centred,
});
