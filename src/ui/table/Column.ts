import type { ComponentType, ReactNode } from 'react';
import type { columnAligns, columnAlignsVertical, columnSizes } from './columnAligns';

type ValueOf<Constants> = Constants[keyof Constants];

/** Fields by the keys of the columns. */
export type TableRecord = Record<string, ReactNode>;

/** Draws a column's cell; its text comes as the content. */
export type CellComponent<RowData> = ComponentType<{ rowData: RowData; columnData: Column; children?: ReactNode }>;

export type Column = {
  /** The field that the column shows. */
  key: string;
  /** The column's header. */
  name?: string;
  /** Its share of the width that is left; as wide as its content without a number. */
  size?: number | ValueOf<typeof columnSizes>;
  align?: ValueOf<typeof columnAligns>;
  alignVertical?: ValueOf<typeof columnAlignsVertical>;
  headerRowCellComponent?: CellComponent<readonly Column[]>;
  contentRowCellComponent?: CellComponent<TableRecord>;
  footerRowCellComponent?: CellComponent<TableRecord>;
};
