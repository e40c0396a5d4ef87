import { PS } from '../text/Text';
import type { TableRecord } from './Column';
import { TableRow, type RowProps } from './TableRow';

export type ContentRowProps = RowProps & { rowData: TableRecord; index: number };

export const ContentRow = ({ rowData, ...row }: ContentRowProps) => (
  <TableRow
    {...row}
    renderCell={(column) => {
      const { key, contentRowCellComponent: Cell } = column;
      return Cell ? (
        <Cell rowData={rowData} columnData={column}>
          {rowData[key]}
        </Cell>
      ) : (
        <PS>{rowData[key]}</PS>
      );
    }}
  />
);
