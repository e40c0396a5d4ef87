import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg from 'react-native-svg';
import { colors, font } from '../theme/theme';
import { barScale, type BarScale } from './barScale';
import { ChartLabel } from './ChartLabel';

const PLOT = { width: 300, height: 220, insetTop: 30 };
const AXIS_WIDTH = 320;
const AXIS_INSET = 28;

type Props = {
  months: string[];
  highest: number;
  spacing: number;
  insetBottom?: number;
  children: (scale: BarScale) => ReactNode;
};

/** Bars over a row of months. */
export function MonthPlot({ months, highest, spacing, insetBottom, children }: Props) {
  const scale = barScale({ ...PLOT, insetBottom, spacing, highest, count: months.length });
  const step = (AXIS_WIDTH - 2 * AXIS_INSET) / (months.length - 1);
  return (
    <View style={styles.container}>
      <View style={styles.column}>
        <View style={styles.plot}>
          <Svg width={PLOT.width} height={PLOT.height}>
            {children(scale)}
          </Svg>
        </View>
        <View style={styles.rule} />
        <Svg width={AXIS_WIDTH} height={20}>
          {months.map((month, index) => (
            <ChartLabel
              key={month}
              x={AXIS_INSET + step * index}
              y={10}
              fontSize={font.FONT_SIZE_XXS}
              fill={colors.TEXT_GREY_LIGHT}
            >
              {month}
            </ChartLabel>
          ))}
        </Svg>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center' },
  column: { marginLeft: 10 },
  plot: { marginLeft: 10 },
  rule: { width: AXIS_WIDTH, height: 1, marginBottom: 10, backgroundColor: colors.BORDER_GREY },
});
