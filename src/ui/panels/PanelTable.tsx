import { StyleSheet, View } from 'react-native';
import { H6 } from '../text/Text';
import { colors } from '../theme/theme';
import { columnBox } from './columnBox';
import { Row, type RowLook, type RowRecord } from './Row';

export type PanelTableProps = RowLook & {
  /** One for each column, in the user's language. */
  headers?: readonly string[] | null;
  items?: readonly RowRecord[] | null;
};

export const PanelTable = ({ headers, items, ...look }: PanelTableProps) => (
  <>
    {headers && (
      <View style={styles.headers}>
        {headers.map((header, index) => (
          <View key={index} style={columnBox(index, headers.length - 1)}>
            <H6 color={colors.TEXT_GREY_LIGHT} style={styles.header}>
              {header}
            </H6>
          </View>
        ))}
      </View>
    )}
    {items?.map((item, index) => (
      <Row key={index} item={item} index={index} {...look} />
    ))}
  </>
);

const styles = StyleSheet.create({
  headers: { flexDirection: 'row', paddingTop: 16, paddingHorizontal: 16 },
  header: { textTransform: 'uppercase' },
});
