import { Path } from 'react-native-svg';
import type { BarScale } from './barScale';
import { roundedRectData } from './roundedRectData';

type Props = { scale: BarScale; index: number; value: number; color: string };

export function Bar({ scale: { x, y, bandwidth, floor }, index, value, color }: Props) {
  const top = y(value);
  const radius = Math.min(8, floor - top);
  return (
    <Path
      transform={`translate(${x(index)} ${top})`}
      d={roundedRectData(bandwidth, floor - top, radius, radius, 0, 0)}
      fill={color}
    />
  );
}
