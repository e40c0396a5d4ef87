import type { ViewStyle } from 'react-native';
import type { Column } from './Column';
import { columnAligns, columnAlignsVertical } from './columnAligns';

export const getCellColumnSizeStyles = ({
  size,
  align = columnAligns.CENTER,
  alignVertical = columnAlignsVertical.CENTER,
}: Column): ViewStyle => ({
  flexDirection: 'column',
  justifyContent: alignVertical,
  alignItems: align,
  ...(typeof size === 'number' ? { flex: size } : { width: 'auto' }),
});

export const getCellColumnGapStyles = ({
  columnsGap,
  columns,
  index,
}: {
  columnsGap: number;
  columns: readonly Column[];
  index: number;
}): ViewStyle => (index < columns.length - 1 ? { marginRight: columnsGap } : {});
