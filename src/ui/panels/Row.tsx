import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors, inRow } from '../theme/theme';
import { Cell, type CellValue, type NumberFormat } from './Cell';

/** A value for each column, in the columns' order. */
export type RowRecord = Readonly<Record<string, CellValue>>;

export type RowLook = NumberFormat & {
  /** Of the line between two rows. */
  borderStyle?: StyleProp<ViewStyle>;
};

type Props = RowLook & { item: RowRecord; index: number };

export function Row({ item, index, borderStyle, ...numberLook }: Props) {
  const cells = Object.entries(item);
  return (
    <>
      {index > 0 && <View style={[styles.separator, borderStyle]} />}
      <View style={styles.row}>
        {cells.map(([key, value], column) => (
          <Cell key={key} {...numberLook} value={value} index={column} len={cells.length - 1} />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  separator: { height: 1, marginLeft: 40, backgroundColor: colors.BORDER_GREY },
  row: { height: 56, ...inRow, paddingHorizontal: 16 },
});
