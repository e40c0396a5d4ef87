/*
 * Shows the carton with a round bubble that holds the mark for the question asked. The bubble
 * comes later and so lies over the carton where they meet. Its canvas has no viewBox, so the marks
 * are drawn in layout units around its centre, 19.5.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '../colors';
import { PackageDrawing } from './PackageDrawing';

/** What one would like to know of a package. */
const marks = {
  name: 'M14.5 15.5a5 5 0 1 1 7.3 4.4c-1.5.8-2.3 1.7-2.3 3.2M19.5 28v.1',
  size: 'M19.5 8v23M14 13.5 19.5 8l5.5 5.5M14 25.5l5.5 5.5 5.5-5.5',
};

/** A package that wonders about itself. */
export const PackageQuestionDrawing = ({ about }: { about: keyof typeof marks }) => (
  <View style={styles.frame}>
    <PackageDrawing name="carton" height={76} />
    <View style={styles.bubble}>
      <Svg width={39} height={39}>
        <Circle cx={19.5} cy={19.5} r={19.5} fill={colors.BACKGROUND_CONFIRM_LIGHT} />
        <Path
          d={marks[about]}
          fill="none"
          stroke={colors.MAIN_GREEN_300}
          strokeWidth={3}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  </View>
);

/**
 * The carton, 76 high, rests on the frame's floor with 5 free above it. The bubble is out of the
 * flow and does not push it.
 */
const styles = StyleSheet.create({
  frame: { width: 81, height: 81, justifyContent: 'flex-end' },
  bubble: { position: 'absolute', top: 0, right: 0 },
});
