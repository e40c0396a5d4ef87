import { FlatList, StyleSheet, type FlatListProps } from 'react-native';
import { EXPLORER_TAB_HIGHLIGHT_ITEMS_COUNT } from '#/core/limits';
import { cardLayout } from '#/ui/layout/cardLayout';
import { windowWidth } from '#/ui/theme/scaling';
import { sizes } from '#/ui/theme/theme';

type Props<Item> = Omit<FlatListProps<Item>, 'data'> & { data: Item[] };

/** The first few of a list, side by side. */
export const HighlightRow = <Item,>({ data, ...props }: Props<Item>) => (
  <FlatList
    horizontal
    showsHorizontalScrollIndicator={false}
    decelerationRate="fast"
    bounces={false}
    contentContainerStyle={styles.row}
    data={data.slice(0, EXPLORER_TAB_HIGHLIGHT_ITEMS_COUNT)}
    {...props}
  />
);

/** On a narrow phone, too, the next one peeps in. */
export const couponInRowStyle = { width: Math.min(343, windowWidth - 44), marginRight: sizes.SPACING_XS };

/** Coupons are so wide that few of them are drawn ahead. */
export const couponRowProps = {
  getItemLayout: cardLayout(couponInRowStyle.width + couponInRowStyle.marginRight, sizes.SPACING_S),
  initialNumToRender: 2,
  windowSize: 3,
};

const styles = StyleSheet.create({
  row: { paddingHorizontal: sizes.SPACING_S },
});
