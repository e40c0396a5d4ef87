import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '../colors';
import { Flitt } from './Flitt';
import { PackageDrawing } from './PackageDrawing';

/** The mascot on top of the world, across the full width. */
export const FlittOnEarth = () => (
  <View style={styles.frame}>
    <Svg width="100%" height="100%" viewBox="0 0 390 180" preserveAspectRatio="xMidYMax slice">
      <Path d="M0 0h390v180H0Z" fill={colors.BACKGROUND_CONFIRM_LIGHT} />
      <Circle cx={318} cy={46} r={22} fill={colors.BRAND_YELLOW} />
      <Path
        d="M38 66h44a12 12 0 0 0-20-9 17 17 0 0 0-31-1 10 10 0 0 0 7 10ZM252 40h30a8 8 0 0 0-13-6 12 12 0 0 0-22 0 6 6 0 0 0 5 6Z"
        fill={colors.MAIN_WHITE}
      />
      <Circle cx={195} cy={330} r={200} fill={colors.MAIN_BLUE_200} />
      <Path
        d="M62 180q14-20 44-29 26 1 30 16 4 13 26 13ZM196 131q40 2 62 10 8 12-14 14-10 2-6 12 10 8 30 8 18-4 22-14l26 19H216q-34-22-20-49Z"
        fill={colors.MAIN_GREEN_300}
      />
    </Svg>
    <View style={styles.group}>
      <PackageDrawing name="carton" height={52} />
      <Flitt width={92} height={90} />
      <PackageDrawing name="jar" height={34} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  frame: { width: '100%', height: 180 },
  group: {
    position: 'absolute',
    right: 0,
    bottom: 44,
    left: 0,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    gap: 6,
  },
});
