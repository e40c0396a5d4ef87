import type { BarScale } from './barScale';
import { ChartLabel } from './ChartLabel';
import { normalizeQuantity } from './numberFormat';

type Props = {
  scale: BarScale;
  index: number;
  value: number;
  /** The top of the bar that it stands on, where that shows another value. */
  top?: number;
};

export const BarLabel = ({ scale: { x, y, bandwidth }, index, value, top = value }: Props) => (
  <ChartLabel x={x(index) + bandwidth / 2} y={y(top) - 10} fontSize={14} fill="black">
    {normalizeQuantity(value)}
  </ChartLabel>
);
