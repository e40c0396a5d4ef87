import { StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import { testID } from '#/core/testID';
import { FN, PS } from '../text/Text';
import { centred, colors, sizes } from '../theme/theme';
import { SeparatorRowReceipt } from './SeparatorRowReceipt';
import { Table, type TableProps } from './Table';

type Props = TableProps & {
  receiptDate?: string;
  receiptTitle?: string;
  /** The colour behind the card, which makes the dots look like notches. */
  receiptSeparatorRowDotsColor?: ColorValue;
  receiptStyleWrapper?: StyleProp<ViewStyle>;
};

/** A table that reads like a paper receipt. */
export const Receipt = ({
  receiptDate,
  receiptTitle,
  receiptSeparatorRowDotsColor: dotColor,
  receiptStyleWrapper,
  ...table
}: Props) => (
  <View testID={testID.Receipt_view_info} style={[styles.card, receiptStyleWrapper]}>
    <View style={styles.texts}>
      <FN color={colors.TEXT_GREY_LIGHT} numberOfLines={1}>
        {receiptDate}
      </FN>
      <PS numberOfLines={1}>{receiptTitle}</PS>
    </View>
    <Table SeparatorRowComponent={() => <SeparatorRowReceipt dotColor={dotColor} />} {...table} />
  </View>
);

const styles = StyleSheet.create({
  card: {
    width: '100%',
    ...centred,
    borderRadius: sizes.RADIUS_M,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  texts: { width: '100%', ...centred, marginVertical: 8, paddingHorizontal: 16 },
});
