import { H5 } from '../text/Text';
import type { TableRecord } from './Column';
import { TableRow, type RowProps } from './TableRow';

export type FooterRowProps = RowProps & { rows?: readonly TableRecord[]; footerData: TableRecord };

export const FooterRow = ({ footerData, ...row }: FooterRowProps) => (
  <TableRow
    {...row}
    renderCell={(column) => {
      const { key, footerRowCellComponent: Cell } = column;
      return Cell ? (
        <Cell rowData={footerData} columnData={column}>
          {footerData[key]}
        </Cell>
      ) : (
        <H5>{footerData[key]}</H5>
      );
    }}
  />
);
