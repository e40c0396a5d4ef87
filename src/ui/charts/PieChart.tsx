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

/** In percent. */
const SLICES = [
  { key: 'plastic', amount: 15, color: colors.BACKGROUND_ERROR_MEDIUM },
  { key: 'paper', amount: 20, color: colors.BACKGROUND_WARNING_MEDIUM },
  { key: 'glass', amount: 40, color: colors.BACKGROUND_GREEN_MEDIUM },
  { key: 'metal', amount: 25, color: colors.BACKGROUND_HIGHTLIGH_MEDIUM },
];

/** The point at a share of the way round, which begins at the top. */
const pointAt = (share: number, radius: number) => ({
  x: radius * Math.sin(2 * Math.PI * share),
  y: -radius * Math.cos(2 * Math.PI * share),
});

function ringPath(start: number, end: number): string {
  const radius = (INNER_RADIUS + OUTER_RADIUS) / 2;
  const [from, to] = [pointAt(start, radius), pointAt(end, radius)];
  return `M ${from.x} ${from.y} A ${radius} ${radius} 0 ${end - start > 0.5 ? 1 : 0} 1 ${to.x} ${to.y}`;
}

/** A sample. */
export function PieChart() {
  const text = useText();
  return (
    <View style={styles.container}>
      <View style={styles.chart}>
        <Svg width={SIZE} height={SIZE}>
          <G transform={`translate(${SIZE / 2} ${SIZE / 2})`}>
            {SLICES.map(({ key, amount, color }, index) => {
              const start = SLICES.slice(0, index).reduce((sum, slice) => sum + slice.amount, 0) / 100;
              const end = start + amount / 100;
              return (
                <G key={key}>
                  <Path d={ringPath(start, end)} fill="none" stroke={color} strokeWidth={OUTER_RADIUS - INNER_RADIUS} />
                  <ChartLabel
                    {...pointAt((start + end) / 2, LABEL_RADIUS)}
                    fontSize={font.FONT_SIZE_XXS}
                    fill={colors.TEXT_GREY_LIGHT}
                  >
                    {`${amount}%`}
                  </ChartLabel>
                </G>
              );
            })}
          </G>
        </Svg>
        <View style={styles.caption}>
          <H2 accessibilityRole="text">12kg</H2>
          <H6 style={styles.period}>{text(messages.app.impact.tableHeader.month)}</H6>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center' },
  chart: { width: SIZE, alignItems: 'center', justifyContent: 'center' },
  caption: { position: 'absolute', alignItems: 'center' },
  period: { color: colors.TEXT_GREY_LIGHT, textTransform: 'uppercase' },
});
