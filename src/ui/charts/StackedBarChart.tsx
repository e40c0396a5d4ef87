import { Fragment } from 'react';
import { colors } from '../theme/theme';
import { Bar } from './Bar';
import { BarLabel } from './BarLabel';
import { MonthPlot } from './MonthPlot';

const MONTHS = [
  { month: 'Jan', upper: 640, lower: 820 },
  { month: 'Feb', upper: 720, lower: 1240 },
  { month: 'Mar', upper: 810, lower: 960 },
  { month: 'Apr', upper: 590, lower: 1730 },
  { month: 'May', upper: 930, lower: 2100 },
];

/** A sample of two series. */
export const StackedBarChart = () => (
  <MonthPlot
    months={MONTHS.map(({ month }) => month)}
    highest={Math.max(...MONTHS.map(({ upper, lower }) => upper + lower))}
    spacing={0.35}
  >
    {(scale) =>
      MONTHS.map(({ month, upper, lower }, index) => (
        <Fragment key={month}>
          <Bar scale={scale} index={index} value={upper + lower} color={colors.BACKGROUND_GREY_DARK} />
          <Bar scale={scale} index={index} value={lower} color={colors.BACKGROUND_GREEN_MEDIUM} />
          <BarLabel scale={scale} index={index} value={upper} top={upper + lower} />
          <BarLabel scale={scale} index={index} value={lower} />
        </Fragment>
      ))
    }
  </MonthPlot>
);
