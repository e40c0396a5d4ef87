/*
 * Sets the mascot in a column above a globe with a face. The globe has no viewBox, so its units
 * are those of the layout. Its disc of radius 64 has a rim 4 wide, which reaches the canvas edge
 * at 66 and leaves 62 inside. Land and shadow are clipped to that 62 and so never cover the white
 * rim.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, ClipPath, G, Path } from 'react-native-svg';
import { colors } from '../colors';
import { Flitt } from './Flitt';

/** The mascot on top of a happy world: 132 wide and 204 high. */
export const FlittOnEarth = () => (
  <View style={styles.column}>
    <View style={styles.mascot}>
      <Flitt width={80} height={78} />
    </View>
    <Svg width={132} height={132}>
      <ClipPath id="earth">
        <Circle cx={66} cy={66} r={62} />
      </ClipPath>
      <Circle cx={66} cy={66} r={64} fill={colors.MAIN_BLUE_200} stroke={colors.MAIN_WHITE} strokeWidth={4} />
      <G clipPath="url(#earth)">
        <Path
          d="M30 0h66q-2 16-16 18-10 2-12 10-4 9-15 4-6-3-12 2-8 8-16 10-8 4-6 14-2 12-20 8V20ZM132 34q-22-6-26 6-3 10 6 16 7 5 4 14-1 12 16 12ZM14 104q14-10 24-2 6 5 16 4 12 0 12 12v14H14ZM92 132q-8-22 8-26 12-2 24 2v24Z"
          fill={colors.MAIN_GREEN_200}
        />
        <Path d="M122 30a66 66 0 0 1-100 86v20h112V30Z" fill={colors.MAIN_BLUE_400} opacity={0.18} />
      </G>
      <Circle cx={40} cy={77} r={6} fill={colors.MAIN_WHITE} opacity={0.3} />
      <Circle cx={92} cy={77} r={6} fill={colors.MAIN_WHITE} opacity={0.3} />
      <Path
        d="M44 65q6-8 12 0M76 65q6-8 12 0"
        fill="none"
        stroke={colors.MAIN_BLACK}
        strokeWidth={3.5}
        strokeLinecap="round"
      />
      <Path d="M55 75h22a11 11 0 0 1-22 0Z" fill={colors.MAIN_BLACK} />
      <Path d="M59 83.500q7-6 14 0a11 11 0 0 1-14 0Z" fill={colors.BRAND_RED} />
    </Svg>
  </View>
);

/**
 * The negative margin lets the feet overlap the globe, hence 78 + 132 - 6 = 204. Without the
 * zIndex the globe, which comes later, would cover them.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  mascot: { zIndex: 1, marginBottom: -6 },
});
