import { Fragment } from 'react';
import { colors } from '../theme/theme';
import { Bar } from './Bar';
import { BarLabel } from './BarLabel';
import { MonthPlot } from './MonthPlot';

const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May'];
const COUNTS = [820, 1240, 960, 1730, 2100];

/** A sample. */
export const BarChart = () => (
  <MonthPlot months={MONTHS} highest={Math.max(...COUNTS)} spacing={0.55} insetBottom={30}>
    {(scale) =>
      COUNTS.map((count, index) => (
        <Fragment key={index}>
          <Bar scale={scale} index={index} value={count} color={colors.BACKGROUND_GREEN_MEDIUM} />
          <BarLabel scale={scale} index={index} value={count} />
        </Fragment>
      ))
    }
  </MonthPlot>
);
