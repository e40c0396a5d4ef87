import { createContext, use, useState, type ComponentProps } from 'react';
import { SectionList, StyleSheet, View, type SectionListProps } from 'react-native';
import type { ShoppingListProduct } from '#/api/records/shoppingList';
import { useSelect } from '#/core/store/useSelect';
import { selectIsHiddenByAge } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { keyboardDismissMode } from '#/platform/keyboard';
import { rowLayout } from '#/ui/layout/cardLayout';
import { H6 } from '#/ui/text/Text';
import { textStyles } from '#/ui/text/textStyles';
import { colors, sizes } from '#/ui/theme/theme';
import { productsIn } from '../productGroups';
import type { ProductGroup } from '../ShoppingListState';
import { ProductItem } from './ProductItem';
import { ROW_HEIGHT } from './ProductRow';
import { screenStyles } from './screenStyles';

type ItemProps = ComponentProps<typeof ProductItem>;

const Rows = createContext<(id: string) => ItemProps | undefined>(() => undefined);

/** Asks for what it shows, so that the list isn't drawn again with each row that changes. */
function Row({ id }: { id: string }) {
  const row = use(Rows)(id);
  return row ? <ProductItem {...row} /> : <View style={styles.gap} />;
}

type Props = Pick<SectionListProps<ShoppingListProduct>, 'ListEmptyComponent' | 'refreshControl'> & {
  groups: ProductGroup[];
  /** What a product's row shows, and does by functions of `useStableCallback`. One that has gone leaves a gap. */
  rowOf: (id: string) => Omit<ItemProps, 'onSwiping'> | undefined;
};

/** The open products and then, under a heading, the completed ones. */
export function GroupedProducts({ groups, rowOf, ...list }: Props) {
  const text = useText();
  const isHiddenByAge = useSelect(selectIsHiddenByAge);
  const [isSwiping, setIsSwiping] = useState(false);
  const shownCount = productsIn(groups).filter(({ data }) => !isHiddenByAge(data)).length;

  // Known before the rows are drawn, so that a quick swipe meets no false end. A group ends with a row of its own.
  const getItemLayout = rowLayout(
    groups.flatMap(({ completed, data }) => [
      completed && data.length ? HEADING_HEIGHT : 0,
      ...data.map((product) => (isHiddenByAge(product.data) ? 0 : ROW_HEIGHT)),
      0,
    ]),
  );

  function itemOf(id: string) {
    const row = rowOf(id);
    return row && { ...row, onSwiping: setIsSwiping };
  }

  return (
    <Rows value={itemOf}>
      <SectionList
        {...list}
        sections={groups.map((group) => ({ ...group, key: String(group.completed) }))}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => (isHiddenByAge(item.data) ? null : <Row id={item._id} />)}
        renderSectionHeader={({ section: { completed, data } }) =>
          completed && data.length ? (
            <H6 role="heading" color={colors.TEXT_GREY_LIGHT} style={styles.completed}>
              {text(messages.app.shoppingList.completed, { amount: data.length })}
            </H6>
          ) : null
        }
        scrollEnabled={!isSwiping}
        stickySectionHeadersEnabled={false}
        getItemLayout={getItemLayout}
        initialNumToRender={8}
        windowSize={shownCount > SHORT_LIST_ROWS ? 9 : 3}
        keyboardDismissMode={keyboardDismissMode}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={screenStyles.filling}
      />
    </Rows>
  );
}

/** So many rows are drawn as quickly as anybody swipes. Of a longer list more have to stand ready, which costs its opening. */
const SHORT_LIST_ROWS = 30;

const HEADING_HEIGHT = sizes.SPACING_M + textStyles.h6.lineHeight + sizes.SPACING_XS;

const styles = StyleSheet.create({
  gap: { height: ROW_HEIGHT },
  completed: {
    marginTop: sizes.SPACING_M,
    marginBottom: sizes.SPACING_XS,
    marginHorizontal: sizes.SPACING_BASE,
    textTransform: 'uppercase',
  },
});
