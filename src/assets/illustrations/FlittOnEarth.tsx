import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '../colors';
import { Flitt } from './Flitt';
import { PackageDrawing } from './PackageDrawing';

/** The mascot on top of the world, across the full width. */
export const FlittOnEarth = ({ size = 1 }: { size?: number }) => (
  <View style={[styles.frame, { height: 180 * size }]}>
    <Svg width="100%" height="100%" viewBox="0 0 390 180" preserveAspectRatio={size < 1 ? 'xMidYMax meet' : 'xMidYMax slice'}>
      <Circle cx={318} cy={46} r={22} fill={colors.BRAND_YELLOW} />
      <Path
        d="M38 66h44a12 12 0 0 0-20-9 17 17 0 0 0-31-1 10 10 0 0 0 7 10ZM252 40h30a8 8 0 0 0-13-6 12 12 0 0 0-22 0 6 6 0 0 0 5 6Z"
        fill={colors.MAIN_WHITE}
      />
      <Circle cx={195} cy={560} r={430} fill={colors.MAIN_BLUE_200} />
      <Path
        d="M0 176q52-27 120-38 34-4 38 8 2 10-18 13-16 3-8 12l10 9H0ZM214 131q66 2 122 22 12 10-12 12-20 0-14 15h-84q-4-12-20-20-16-8-8-18 6-8 16-11Z"
        fill={colors.MAIN_GREEN_300}
      />
    </Svg>
    <View style={[styles.group, { bottom: 44 * size, transform: [{ scale: size }] }]}>
      <PackageDrawing name="carton" height={52} />
      <Flitt width={92} height={90} />
      <PackageDrawing name="jar" height={34} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  frame: { width: '100%', backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT },
  group: {
    position: 'absolute',
    right: 0,
    transformOrigin: 'bottom',
    left: 0,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    gap: 6,
  },
});
