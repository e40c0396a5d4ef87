import { useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDateAs } from '#/core/dates/formatDate';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { toCapitals } from '#/i18n/toCapitals';
import { MonthPlot } from '#/ui/charts/MonthPlot';

type Props = Omit<ComponentProps<typeof MonthPlot>, 'months' | 'width' | 'label'> & {
  /** `date` is "YYYY-MM"; `figures` is what a screen reader says of the month. */
  entries: { date: string; figures: string | number }[];
};

/** A bar chart as wide as its panel. */
export function MonthChart({ entries, ...props }: Props) {
  const format = useInLanguage(formatDateAs);
  const capitals = useInLanguage(toCapitals);
  const [width, setWidth] = useState(0);
  return (
    <View style={styles.chart} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {width > 0 && (
        <MonthPlot
          {...props}
          width={width}
          months={entries.map(({ date }) => capitals(format(date, 'MMM')))}
          label={entries.map(({ date, figures }) => `${format(date, 'MMMM')}: ${figures}`).join('; ')}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ chart: { height: 264 } });
