import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Border } from '../layout/Border';
import { H5, H6, Heading } from '../text/Text';
import { colors, inRow, sizes } from '../theme/theme';
import { PanelTable, type PanelTableProps } from './PanelTable';

type Props = Omit<PanelTableProps, 'headers' | 'items'> & {
  title?: string;
  subtitle?: string;
  /** Stands above the table. */
  children?: ReactNode;
  tableHeaders?: PanelTableProps['headers'];
  tableData?: PanelTableProps['items'];
};

/** A white card of figures: a chart or counters, a table, or both. */
export function Panel({ title = '', subtitle = '', children, tableHeaders, tableData, ...tableLook }: Props) {
  const hasContent = Boolean(children) || Boolean(tableData?.length);
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Heading style={styles.title}>{title}</Heading>
        <H6 color={colors.TEXT_GREY_LIGHT} style={styles.subtitle}>
          {subtitle}
        </H6>
      </View>
      <Border />
      {hasContent ? (
        <>
          {children}
          <PanelTable headers={tableHeaders} items={tableData} {...tableLook} />
        </>
      ) : (
        <H5 color={colors.TEXT_GREY_LIGHT} style={styles.empty}>
          No data to display yet
        </H5>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: 16, borderRadius: sizes.RADIUS_M, backgroundColor: colors.BACKGROUND_WHITE },
  head: { ...inRow, justifyContent: 'space-between' },
  title: { flexShrink: 1, padding: 16 },
  subtitle: { marginRight: 16, textTransform: 'uppercase' },
  empty: { marginVertical: 24, textAlign: 'center' },
});
