import { Fragment, type ComponentType, type Key } from 'react';
import { StyleSheet, View } from 'react-native';
import { Border } from '../layout/Border';
import type { Column, TableRecord } from './Column';
import { ContentRow, type ContentRowProps } from './ContentRow';
import { FooterRow, type FooterRowProps } from './FooterRow';
import { HeaderRow } from './HeaderRow';
import type { RowProps } from './TableRow';

export type TableProps = {
  headerRowEnabled?: boolean;
  footerRowEnabled?: boolean;
  /** Between content rows; header and footer keep theirs. */
  separatorRowEnabled?: boolean;
  columns?: readonly Column[];
  columnsGap?: number;
  data?: readonly TableRecord[];
  /** Tells the rows apart; by their `id` when null. */
  dataKeyExtractor?: ((rowData: TableRecord, index: number) => Key) | null;
  footerData?: TableRecord;
  HeaderRowComponent?: ComponentType<RowProps>;
  ContentRowComponent?: ComponentType<ContentRowProps>;
  SeparatorRowComponent?: ComponentType;
  FooterRowComponent?: ComponentType<FooterRowProps>;
};

const SeparatorRow = () => <Border />;

/** A summary in columns. Every kind of row, and every cell, can be drawn by the caller. */
export function Table({
  headerRowEnabled = true,
  footerRowEnabled = false,
  separatorRowEnabled = true,
  columns,
  columnsGap = 8,
  data,
  dataKeyExtractor = (_rowData, index) => index,
  footerData = {},
  HeaderRowComponent = HeaderRow,
  ContentRowComponent = ContentRow,
  SeparatorRowComponent = SeparatorRow,
  FooterRowComponent = FooterRow,
}: TableProps) {
  return (
    <View style={styles.table}>
      {headerRowEnabled && (
        <>
          <HeaderRowComponent columns={columns} columnsGap={columnsGap} />
          <SeparatorRowComponent />
        </>
      )}
      {data?.map((rowData, index) => (
        <Fragment key={dataKeyExtractor ? dataKeyExtractor(rowData, index) : String(rowData.id)}>
          {separatorRowEnabled && index > 0 && <SeparatorRowComponent />}
          <ContentRowComponent rowData={rowData} columns={columns} columnsGap={columnsGap} index={index} />
        </Fragment>
      ))}
      {footerRowEnabled && (
        <>
          <SeparatorRowComponent />
          <FooterRowComponent rows={data} columns={columns} columnsGap={columnsGap} footerData={footerData} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  table: { width: '100%', alignItems: 'flex-start' },
});
