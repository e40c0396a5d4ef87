import { selectShowShoppingListInProductCard } from '#/core/appInfo/accessLevels';
import { useSelect } from '#/core/store/useSelect';
import { AddNewShoppingList } from './AddNewShoppingList';
import { ShoppingListToast } from './ShoppingListToast';

/** The offer of a first list and its confirmation, where product cards have the list button. */
export const FirstListOffer = () =>
  useSelect(selectShowShoppingListInProductCard) && (
    <>
      <AddNewShoppingList />
      <ShoppingListToast isMainScanner />
    </>
  );
