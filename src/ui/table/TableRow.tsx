import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { getCellColumnGapStyles, getCellColumnSizeStyles } from './cellStyles';
import type { Column } from './Column';

export type RowProps = { columns?: readonly Column[]; columnsGap: number };

type Props = RowProps & { style?: StyleProp<ViewStyle>; renderCell: (column: Column) => ReactNode };

/** The frame of every row: a cell for each column. */
export const TableRow = ({ columns = [], columnsGap, style, renderCell }: Props) => (
  <View style={[styles.row, style]}>
    {columns.map((column, index) => (
      <View
        key={column.key}
        style={[getCellColumnSizeStyles(column), getCellColumnGapStyles({ columnsGap, columns, index })]}
      >
        {renderCell(column)}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start', padding: 16 },
});
