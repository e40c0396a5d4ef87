import { StyleSheet, View } from 'react-native';
import Svg, { G, Path } from 'react-native-svg';
import messages, { useText } from '#/i18n/messages';
import { H2, H6 } from '../text/Text';
import { colors, font } from '../theme/theme';
import { ChartLabel } from './ChartLabel';

const SIZE = 250;
const INNER_RADIUS = 64;
const OUTER_RADIUS = 80;
const LABEL_RADIUS = 96;

export type Slice = { key: string; value: number; color: string; label: string };

/** The point at a share of the way round, which begins at the top. */
const pointAt = (share: number, radius: number) => ({
  x: radius * Math.sin(2 * Math.PI * share),
  y: -radius * Math.cos(2 * Math.PI * share),
});

/** In two halves, for one arc can't close a circle. */
function ringPath(start: number, end: number): string {
  const radius = (INNER_RADIUS + OUTER_RADIUS) / 2;
  const points = [start, (start + end) / 2, end].map((share) => pointAt(share, radius));
  return `M ${points.map(({ x, y }) => `${x} ${y}`).join(` A ${radius} ${radius} 0 0 1 `)}`;
}

const sumOf = (slices: Slice[]) => slices.reduce((sum, { value }) => sum + value, 0);

/** This month's shares around their total; a grey ring without any. */
export function Ring({ slices, total }: { slices: Slice[]; total: string | number }) {
  const text = useText();
  const whole = sumOf(slices);
  return (
    <View style={styles.chart}>
      {slices.length ? (
        <Svg width={SIZE} height={SIZE}>
          <G transform={`translate(${SIZE / 2} ${SIZE / 2})`}>
            {slices.map(({ key, value, color, label }, index) => {
              const start = sumOf(slices.slice(0, index)) / whole;
              const end = start + value / whole;
              return (
                <G key={key}>
                  <Path d={ringPath(start, end)} fill="none" stroke={color} strokeWidth={OUTER_RADIUS - INNER_RADIUS} />
                  <ChartLabel
                    {...pointAt((start + end) / 2, LABEL_RADIUS)}
                    fontSize={font.FONT_SIZE_XXS}
                    fill={colors.TEXT_GREY_LIGHT}
                  >
                    {label}
                  </ChartLabel>
                </G>
              );
            })}
          </G>
        </Svg>
      ) : (
        <View style={styles.empty} />
      )}
      <View style={[StyleSheet.absoluteFill, styles.caption]}>
        <H2 accessibilityRole="text">{total}</H2>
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
  caption: { alignItems: 'center', justifyContent: 'center' },
  period: { maxWidth: 104, textAlign: 'center', textTransform: 'uppercase', color: colors.TEXT_GREY_LIGHT },
});
