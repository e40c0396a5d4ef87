/*
 * Draws a bag whose mouth and smile depend on whether it is empty. Packages come before the bag,
 * so its front hides their lower part. Scaling does not change the space a view takes up, so
 * vertical margins make up for it: at size 1.5 the bag grows from 80 to 120 and gets 20 above and
 * below. The width it takes up stays 80.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '../colors';
import { PackageDrawing } from './PackageDrawing';

/**
 * The last two digits are the opacity, about a tenth.
 */
const SHADE = '#1013181A';

/** A paper bag that waits for packages, or one full of them. */
export const PendingBag = ({ isEmpty, size = 1 }: { isEmpty: boolean; size?: number }) => (
  <View style={[styles.frame, { marginVertical: (size - 1) * 40, transform: [{ scale: size }] }]}>
    {!isEmpty && (
      <View style={styles.packages}>
        <PackageDrawing name="bottle" height={58} />
        <PackageDrawing name="carton" height={52} />
        <PackageDrawing name="can" height={40} />
      </View>
    )}
    <View>
      <Svg width={80} height={80}>
        {isEmpty && <Path d="M16 30 22 22h36l6 8Z" fill={colors.MAIN_BROWN_200} />}
        <Path d="M12 30h56l-4 45a5 5 0 0 1-5 5H21a5 5 0 0 1-5-5Z" fill={colors.MAIN_BROWN_100} />
        <Path d="M58 30h10l-4 45a5 5 0 0 1-5 5h-5Z" fill={SHADE} />
        <Path d="M12 30h56l-.7 7H12.7Z" fill={SHADE} />
        <Circle cx={31} cy={50} r={3} fill={colors.MAIN_BLACK} />
        <Circle cx={47} cy={50} r={3} fill={colors.MAIN_BLACK} />
        <Path
          d={isEmpty ? 'M35 60q4-3 8 0' : 'M33 57q6 7 12 0'}
          fill="none"
          stroke={colors.MAIN_BLACK}
          strokeWidth={2.5}
          strokeLinecap="round"
        />
      </Svg>
    </View>
  </View>
);

/**
 * The packages stand at y 56 while the bag opens at 30, so 26 of each is hidden. The bottle, 58
 * high, rises 2 above the frame.
 */
const styles = StyleSheet.create({
  frame: { width: 80, height: 80 },
  packages: {
    position: 'absolute',
    right: 0,
    bottom: 24,
    left: 0,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
});
