import { StyleSheet, View } from 'react-native';
import Svg, { G, Path } from 'react-native-svg';
import messages, { useText } from '#/i18n/messages';
import { H6, Text } from '../text/Text';
import { centred, colors, font } from '../theme/theme';
import { ChartLabel } from './ChartLabel';
import { pointAt, ringArcs, type Slice } from './ringArcs';

const SIZE = 250;
const INNER_RADIUS = 64;
const OUTER_RADIUS = 80;

/** In two halves, for one arc can't close a circle. */
function ringPath(start: number, end: number): string {
  const radius = (INNER_RADIUS + OUTER_RADIUS) / 2;
  const points = [start, (start + end) / 2, end].map((share) => pointAt(share, radius));
  return `M ${points.map(({ x, y }) => `${x} ${y}`).join(` A ${radius} ${radius} 0 0 1 `)}`;
}

/** This month's shares around their total; a grey ring without any. */
export function Ring({ slices, total }: { slices: Slice[]; total: string | number }) {
  const text = useText();
  return (
    <View style={styles.chart}>
      {slices.length ? (
        <Svg width={SIZE} height={SIZE}>
          <G transform={`translate(${SIZE / 2} ${SIZE / 2})`}>
            {ringArcs(slices).map(({ key, start, end, color, label, labelAt }) => (
              <G key={key}>
                <Path d={ringPath(start, end)} fill="none" stroke={color} strokeWidth={OUTER_RADIUS - INNER_RADIUS} />
                <ChartLabel {...labelAt} fontSize={font.FONT_SIZE_XXS} fill={colors.TEXT_GREY_LIGHT}>
                  {label}
                </ChartLabel>
              </G>
            ))}
          </G>
        </Svg>
      ) : (
        <View style={styles.empty} />
      )}
      <View style={[StyleSheet.absoluteFill, styles.caption]}>
        <Text type="header-2">{total}</Text>
        <H6 style={styles.period}>{text(messages.app.impact.tableHeader.month)}</H6>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { alignSelf: 'center' },
  empty: {
    width: 140,
    height: 140,
    margin: 24,
    borderRadius: 70,
    borderWidth: 14,
    borderColor: colors.BACKGROUND_GREY_DARK,
  },
  caption: centred,
  period: { maxWidth: 104, textAlign: 'center', textTransform: 'uppercase', color: colors.TEXT_GREY_LIGHT },
});
