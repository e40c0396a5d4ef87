import type { ReactNode } from 'react';
import { View } from 'react-native';
import * as numberFormat from '../charts/numberFormat';
import { H5 } from '../text/Text';
import { colors } from '../theme/theme';
import { columnBox } from './columnBox';

/** A number, a text, or what the screen has drawn itself. */
export type CellValue = ReactNode;

export type NumberFormat = {
  /** Shortens numbers to kilograms and tonnes. */
  normalizeWeight?: boolean;
  /** Shortens numbers to thousands and millions, and wins over the weight. */
  normalizeQuantity?: boolean;
};

/** The third column stands back behind the others. */
const GREY_COLUMN = 2;

type Props = NumberFormat & {
  value: CellValue;
  /** The column's place, and the last column's. */
  index: number;
  len: number;
};

export const Cell = ({ value, index, len, ...look }: Props) => (
  <View style={columnBox(index, len)}>
    {value === null || value === 0 ? (
      <H5>-</H5>
    ) : typeof value === 'number' || typeof value === 'string' ? (
      <H5 color={index === GREY_COLUMN ? colors.TEXT_GREY_LIGHT : undefined}>{format(value, look)}</H5>
    ) : (
      value
    )}
  </View>
);

function format(value: number | string, { normalizeWeight, normalizeQuantity }: NumberFormat) {
  if (typeof value === 'string') return value;
  if (normalizeQuantity) return numberFormat.normalizeQuantity(value);
  if (normalizeWeight) return numberFormat.normalizeWeight(value);
  return value;
}
