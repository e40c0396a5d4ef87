import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';
import { shared } from '#/core/store/shared';
import { selectIsOwnEmail } from '#/core/user/userSelectors';
import { inOrder, withChangedProduct } from './productGroups';
import { changesIn } from './productValues';

export const selectRoot = () => (state: RootState) => state.shoppingList;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const selectIsInProgress = createPropertySelector('inProgress');
export const selectShoppingLists = createPropertySelector('shoppingLists');
export const selectCurrentShoppingList = createPropertySelector('currentShoppingList');
export const selectSeenShoppingLists = createPropertySelector('seenShoppingLists');
export const selectActiveShoppingList = createPropertySelector('activeShoppingList');
export const selectWaitingUpdates = createPropertySelector('waitingUpdates');
export const selectIsAddProductModal = createPropertySelector('isAddProductModal');
export const selectIsProgressEndFetchingAllLists = createPropertySelector('isProgressEndFetchingAllLists');
export const selectInputPointerEvents = createPropertySelector('inputPointerEvents');
export const permissionError = createPropertySelector('permissionError');
export const selectIsVisibleInvitingPopup = createPropertySelector('isVisibleInvitingPopup');
export const selectIsVisibleErrorInvitingPopup = createPropertySelector('isVisibleErrorInvitingPopup');
export const selectInviteLinkData = createPropertySelector('inviteLinkData');
export const selectShoppingListInviteDetails = createPropertySelector('shoppingListInviteDetails');
export const selectPostponedInviteDetails = createPropertySelector('postponedInviteDetails');
export const selectIsAddNewShoppingListModel = createPropertySelector('isAddNewShoppingListModel');
export const selectInProgressCreateListAddProduct = createPropertySelector('inProgressCreateListAddProduct');
export const selectNewShoppingListProductCode = createPropertySelector('newShoppingListProductCode');
export const selectAddRemoveProductToast = createPropertySelector('addRemoveProductToast');

/** As the user has left them: over what the service has lies what it hasn't answered yet. */
export const selectCurrentShoppingListProducts = shared(() =>
  createSelector([selectCurrentShoppingList(), selectWaitingUpdates()], (list, updates) => {
    if (!list?.data.products) return undefined;
    const groups = updates
      .filter(({ shoppingListId }) => shoppingListId === list._id)
      .reduce((all, update) => withChangedProduct(all, update.productId, changesIn(update)), list.data.products);
    return inOrder(groups, list.order);
  }),
);

export const selectCurrentShoppingListID = shared(() =>
  createSelector([selectCurrentShoppingList()], (list) => list?._id),
);

export const selectIsCreator = shared(() =>
  createSelector([selectCurrentShoppingList(), selectIsOwnEmail()], (list, isOwnEmail) =>
    isOwnEmail(list?.data.members?.find(({ creator }) => creator)?.email),
  ),
);

/** Whether the active list holds a product. Without a code it matches nothing. */
export const selectIsProductInShoppingList = shared(() =>
  createSelector([selectActiveShoppingList(), (_state: RootState, { code }: { code?: string }) => code], (list, code) =>
    Boolean(code && list?.data.products?.some(({ data }) => data.code === code)),
  ),
);
