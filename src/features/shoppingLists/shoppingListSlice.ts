import type { Reducer } from '@reduxjs/toolkit';
import type {
  ScanHistoryPage,
  ShoppingListInvitation,
  ShoppingListInviteLink,
  ShoppingListRecord,
} from '#/api/records/shoppingList';
import { failureBody } from '#/api/rest/failureBody';
import { SHOPPING_LIST_ADD_FROM_HISROTY_ERRORS } from '#/core/constants';
import { actionSet } from '#/core/store/actionSet';
import { fetchDone, fetchError, fetchFail, fetchStart, type FetchResult } from '#/core/store/fetchState';
import { change, changeAction, request, requestOnce } from '#/core/store/requestActions';
import { on, onRequest, setField, setFieldToData, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';
import { groupProducts, productsIn } from './productGroups';
import {
  getInitialState,
  type CardProduct,
  type GroupedShoppingList,
  type InviteDetails,
  type ProductToast,
  type ProductUpdate,
  type ShoppingListState,
} from './ShoppingListState';

export { getInitialState };

type InList<More = unknown> = { shoppingListId: string } & More;
type NewProducts<More = unknown> = InList<{ products: ({ name: string; amount: number } & More)[] }>;

type TooYoung = { isUnderAgeRestriction: boolean; age?: number | null };

const flag = (value: boolean) => ({ value });

export const { actions: ShoppingListActions, types: ShoppingListTypes } = actionSet('ShoppingList/', {
  ...request('getAllShoppingLists')<undefined, FetchResult<ShoppingListRecord[]>>(),
  ...request('getShoppingListById')<InList, FetchResult<ShoppingListRecord | undefined>>(),
  ...requestOnce('addShoppingList')<{ name: string }, FetchResult<ShoppingListRecord>>(),
  ...change('updateShoppingList')<InList<{ name: string }>>(),
  ...change('deleteShoppingList')<InList>(),
  ...change('leaveShoppingList')<InList>(),
  ...change('removeMemberFromShoppingList')<InList<{ memberAccountId: number }>>(),
  setShoppingList: (data: GroupedShoppingList) => ({ data }),
  /** For when it opens again. */
  setSeenShoppingList: (data: GroupedShoppingList) => ({ data }),

  // Products
  ...change('addProductManually')<NewProducts>(),
  addProductManuallyError: (error?: unknown, shoppingListId?: string) => ({ error, shoppingListId }),
  ...change('updateProduct')<ProductUpdate>(),
  setWaitingUpdates: (data: ProductUpdate[]) => ({ data }),
  ...change('deleteProduct')<InList<{ productId: string }>>(),
  /** `seen` are the products that the user means; without them it is the whole list. */
  ...change('cleanShoppingList')<InList<{ seen?: string[] }>>(),
  ...change('scanShoppingList')<InList<{ data: { code: string } }>, CardProduct | TooYoung>(),
  ...change('scanShoppingAddProduct')<NewProducts<{ code?: string }>, FetchResult<unknown>>(),
  ...request('scanHistory')<{ page: number; limit: number }, FetchResult<ScanHistoryPage>>(),
  ...change('addProductFromHistory')<NewProducts<{ id: string; code?: string }>, FetchResult<unknown>>(),
  setIsAddProductModal: flag,
  setInputPointerEvents: (value: ShoppingListState['inputPointerEvents']) => ({ value }),

  // Invitations
  ...change('acceptInvite')<InList>(),
  ...request('getInviteLink')<InList, ShoppingListInviteLink>(),
  ...request('getInviteDetails')<{ invite_code: string }>(),
  getInviteDetailsSuccess: (data: InviteDetails) => ({ data }),
  setShoppingListInviteDetails: (data: InviteDetails | null) => ({ data }),
  setIsVisibleInvitingPopup: flag,
  setIsVisibleErrorInvitingPopup: flag,
  setPostponedInviteDetails: (data: ShoppingListInvitation) => ({ data }),
  deletePostponedInviteDetails: (id: string) => ({ data: id }),

  // The list button of a product card
  handleShoppingCartButtonPressInProductCard: changeAction<CardProduct>(),
  ...change('addScannedItemToShoppingList')<CardProduct>(),
  ...request('setActiveShoppingList')<undefined>(),
  setActiveShoppingListSuccess: (data?: ShoppingListRecord | null) => ({ data }),
  ...change('createNewShoppingListAndAddProduct')<{ name: string }>(),
  setIsAddNewShoppingListModel: flag,
  setNewShoppingListProductCode: (value: CardProduct | null) => ({ value }),
  setAddRemoveProductToast: (value: ProductToast | null) => ({ value }),
});

export function fetchEnd(state: ShoppingListState) {
  state.inProgress = false;
  state.error = '';
}

/** The user is no member any more. By now, another list may be open. */
function noteLoss(state: ShoppingListState, { error, shoppingListId }: { error: unknown } & Partial<InList>) {
  if (shoppingListId && shoppingListId !== state.openListId) return;
  if (failureBody(error)?.error_code === SHOPPING_LIST_ADD_FROM_HISROTY_ERRORS.NOT_OWNED) state.permissionError = true;
}

const steps = { start: fetchStart, success: fetchEnd, fail: fetchFail, error: fetchError };

const keepAnswer =
  <Field extends keyof ShoppingListState>(field: Field) =>
  (state: ShoppingListState, { data }: { data: ShoppingListState[Field] }) => {
    state[field] = data;
    fetchEnd(state);
  };

function endCreation(state: ShoppingListState) {
  state.inProgressCreateListAddProduct = false;
  state.isAddNewShoppingListModel = false;
  state.inProgress = false;
}

const initialState = getInitialState();

export const shoppingList: Reducer<ShoppingListState> = sliceReducer(
  initialState,
  onRequest(
    ShoppingListActions,
    [
      'updateShoppingList',
      'deleteShoppingList',
      'leaveShoppingList',
      'removeMemberFromShoppingList',
      'deleteProduct',
      'cleanShoppingList',
      'addProductFromHistory',
      'acceptInvite',
      'addScannedItemToShoppingList',
    ],
    steps,
  ),
  onRequest(ShoppingListActions, 'getAllShoppingLists', {
    start: (state) => {
      fetchStart(state);
      state.permissionError = false;
      state.isProgressEndFetchingAllLists = false;
    },
    success: (state, { data }) => {
      fetchEnd(state);
      state.shoppingLists = [...data.data].reverse();
      state.isProgressEndFetchingAllLists = true;
    },
    fail: (state, action) => {
      fetchFail(state, action);
      state.isProgressEndFetchingAllLists = true;
    },
    error: (state, action) => {
      fetchError(state, action);
      state.isProgressEndFetchingAllLists = true;
    },
  }),
  onRequest(ShoppingListActions, 'getShoppingListById', {
    ...steps,
    start: (state, { data }) => {
      fetchStart(state);
      state.openListId = data.shoppingListId;
      if (state.currentShoppingList?._id === data.shoppingListId) return;
      const seen = state.seenShoppingLists[data.shoppingListId];
      // One that was empty may have products by now.
      state.currentShoppingList = seen && productsIn(seen.data.products).length ? seen : null;
      state.permissionError = false;
    },
    error: (state, action) => {
      fetchError(state, action);
      noteLoss(state, action);
    },
  }),
  onRequest(ShoppingListActions, 'addShoppingList', {
    ...steps,
    success: (state, { data }) => {
      fetchEnd(state);
      // Its answer may come again, or after a list that has it already.
      const others = state.shoppingLists.filter(({ _id }) => _id !== data.data._id);
      state.shoppingLists = [data.data, ...others];
    },
  }),
  on(ShoppingListActions.setShoppingList, (state, { data }) => {
    state.currentShoppingList = data;
    state.seenShoppingLists[data._id] = data;
    state.inProgress = false;
    const { name, members, products } = data.data;
    const row = state.shoppingLists.find(({ _id }) => _id === data._id);
    if (row) Object.assign(row.data, { name, members, count_products: productsIn(products).length });
  }),
  on(ShoppingListActions.setSeenShoppingList, (state, { data }) => {
    state.seenShoppingLists[data._id] = data;
  }),

  onRequest(ShoppingListActions, 'updateProduct', {
    ...steps,
    start: (state, { data }) => {
      fetchStart(state);
      state.waitingUpdates.push(data);
    },
  }),
  on(ShoppingListActions.setWaitingUpdates, setFieldToData('waitingUpdates')),
  onRequest(ShoppingListActions, 'addProductManually', {
    ...steps,
    error: (state, action) => {
      noteLoss(state, action);
      state.inProgress = false;
    },
  }),
  onRequest(ShoppingListActions, 'scanShoppingList', {
    ...steps,
    success: (state, { data }) => {
      fetchEnd(state);
      if (!('isUnderAgeRestriction' in data)) state.scannedProduct = data;
    },
  }),
  onRequest(ShoppingListActions, 'scanShoppingAddProduct', { ...steps, success: keepAnswer('scanAddProduct') }),
  onRequest(ShoppingListActions, 'scanHistory', {
    ...steps,
    start: (state) => {
      fetchStart(state);
      state.scanHistory = [];
    },
    success: keepAnswer('scanHistory'),
  }),
  on(ShoppingListActions.setIsAddProductModal, setField('isAddProductModal')),
  on(ShoppingListActions.setInputPointerEvents, setField('inputPointerEvents')),

  onRequest(ShoppingListActions, 'getInviteLink', { ...steps, success: keepAnswer('inviteLinkData') }),
  onRequest(ShoppingListActions, 'getInviteDetails', {
    ...steps,
    success: keepAnswer('shoppingListInviteDetails'),
    error: fetchDone,
  }),
  on(ShoppingListActions.setShoppingListInviteDetails, setFieldToData('shoppingListInviteDetails')),
  on(ShoppingListActions.setIsVisibleInvitingPopup, setField('isVisibleInvitingPopup')),
  on(ShoppingListActions.setIsVisibleErrorInvitingPopup, setField('isVisibleErrorInvitingPopup')),
  on(ShoppingListActions.setPostponedInviteDetails, (state, { data }) => {
    const postponed = state.postponedInviteDetails ?? [];
    if (!postponed.some(({ _id }) => _id === data._id)) state.postponedInviteDetails = [...postponed, data];
  }),
  on(ShoppingListActions.deletePostponedInviteDetails, (state, { data: id }) => {
    const postponed = state.postponedInviteDetails ?? [];
    state.postponedInviteDetails = postponed.length > 1 ? postponed.filter(({ _id }) => _id !== id) : null;
  }),

  on(ShoppingListActions.handleShoppingCartButtonPressInProductCard, fetchStart),
  onRequest(ShoppingListActions, 'setActiveShoppingList', {
    ...steps,
    success: (state, { data }) => {
      state.activeShoppingList = data ?? null;
      state.inProgress = false;
      const seen = data && state.seenShoppingLists[data._id];
      if (seen) seen.data.products = groupProducts(data.data.products ?? []);
    },
  }),
  onRequest(ShoppingListActions, 'createNewShoppingListAndAddProduct', {
    start: (state) => {
      state.inProgressCreateListAddProduct = true;
    },
    success: (state) => {
      endCreation(state);
      state.newShoppingListProductCode = '';
    },
    fail: endCreation,
    error: endCreation,
  }),
  on(ShoppingListActions.setIsAddNewShoppingListModel, (state, { value }) => {
    state.isAddNewShoppingListModel = value;
    state.inProgress = false;
  }),
  on(ShoppingListActions.setNewShoppingListProductCode, setField('newShoppingListProductCode')),
  on(ShoppingListActions.setAddRemoveProductToast, setField('addRemoveProductToast')),

  on(UserActions.logout, () => initialState),
);

export default shoppingList;
