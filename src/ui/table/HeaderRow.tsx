import { StyleSheet } from 'react-native';
import { FN } from '../text/Text';
import { colors } from '../theme/theme';
import { TableRow, type RowProps } from './TableRow';

export const HeaderRow = ({ columns = [], columnsGap }: RowProps) => (
  <TableRow
    columns={columns}
    columnsGap={columnsGap}
    style={styles.row}
    renderCell={(column) => {
      const { name, headerRowCellComponent: Cell } = column;
      return Cell ? (
        <Cell rowData={columns} columnData={column}>
          {name}
        </Cell>
      ) : (
        <FN color={colors.TEXT_GREY_LIGHT}>{name}</FN>
      );
    }}
  />
);

const styles = StyleSheet.create({
  row: { paddingVertical: 12 },
});
