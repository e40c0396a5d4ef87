import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { G } from 'react-native-svg';
import { colors, font, FONT_BOLD, FONT_REGULAR } from '../theme/theme';
import { barScale, type BarScale } from './barScale';
import { ChartLabel } from './ChartLabel';

const PLOT = { height: 220, insetTop: 30 };

type Props = {
  months: string[];
  highest: number;
  spacing: number;
  width?: number;
  /** Left free beside the outer bars. */
  insetSide?: number;
  insetBottom?: number;
  isAxisBold?: boolean;
  /** The figures in words, for those who can't see the bars. */
  label?: string;
  children: (scale: BarScale) => ReactNode;
};

/** Bars over a row of months. */
export function MonthPlot({ months, width = 320, insetSide = 10, isAxisBold, label, children, ...bars }: Props) {
  const scale = barScale({ ...PLOT, ...bars, width: width - 2 * insetSide, count: months.length });
  return (
    <View accessible={Boolean(label)} role={label ? 'img' : undefined} aria-label={label} style={styles.container}>
      <Svg width={width} height={PLOT.height}>
        <G transform={`translate(${insetSide} 0)`}>{children(scale)}</G>
      </Svg>
      <View style={[styles.rule, { width }]} />
      <Svg width={width} height={20}>
        {months.map((month, index) => (
          <ChartLabel
            key={index}
            x={insetSide + scale.x(index) + scale.bandwidth / 2}
            y={10}
            fontSize={font.FONT_SIZE_XXS}
            fontFamily={isAxisBold ? FONT_BOLD : FONT_REGULAR}
            fill={colors.TEXT_GREY_LIGHT}
          >
            {month}
          </ChartLabel>
        ))}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center' },
  rule: { height: 1, marginBottom: 10, backgroundColor: colors.BORDER_GREY },
});
