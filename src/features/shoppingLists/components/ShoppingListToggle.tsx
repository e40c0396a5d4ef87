import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { CircleIconButton } from '#/ui/button/CircleIconButton';
import { colors } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { selectIsProductInShoppingList } from '../shoppingListSelectors';
import { ShoppingListActions } from '../shoppingListSlice';
import type { CardProduct } from '../ShoppingListState';

const { remove, scanner } = messages.app.shoppingList;

/** Puts the product of a card on the active list, or takes it off. */
export function ShoppingListToggle({ product }: { product: CardProduct }) {
  const text = useText();
  const isInList = useSelect(selectIsProductInShoppingList, product);
  const toggling = useRequest(ShoppingListActions.handleShoppingCartButtonPressInProductCard);
  useFetched(ShoppingListActions.setActiveShoppingList);

  return (
    <CircleIconButton
      iconName={isInList ? 'shop-list-added' : 'shop-list-add'}
      iconStyle={{ color: isInList ? colors.TEXT_GREEN : colors.TEXT_GREY_LIGHT }}
      accessibilityLabel={text(isInList ? remove : scanner.title)}
      onPress={() => toggling.send(product)}
    />
  );
}
