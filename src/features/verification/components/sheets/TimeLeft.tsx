import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { H5 } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

const SIZE = 20;
const RING = { cx: SIZE / 2, cy: SIZE / 2, r: 8.25, strokeWidth: 3.5, fill: 'none' };
const LENGTH = 2 * Math.PI * RING.r;

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** A clock, beside a ring that a minute would fill. */
export const TimeLeft = ({ seconds }: { seconds: number }) => (
  <View role="timer" style={styles.row}>
    <Svg width={SIZE} height={SIZE}>
      <Circle {...RING} stroke={colors.BACKGROUND_GREY_DARK} />
      <Circle
        {...RING}
        stroke={colors.BACKGROUND_GREEN_MEDIUM}
        strokeLinecap="round"
        strokeDasharray={[(seconds / 60) * LENGTH, LENGTH]}
        transform={`rotate(-90 ${RING.cx} ${RING.cy})`}
      />
    </Svg>
    <H5 style={styles.clock}>{`${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`}</H5>
  </View>
);

const styles = StyleSheet.create({
  row: { ...inRow, gap: sizes.SPACING_XS },
  clock: { minWidth: 44, fontVariant: ['tabular-nums'] },
});
