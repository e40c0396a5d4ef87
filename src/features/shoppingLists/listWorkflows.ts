import { put, select } from 'typed-redux-saga';
import { settleUntil } from '#/api/rest/doOnce';
import { request } from '#/api/rest/request';
import {
  addProductManuallyApi,
  addShoppingListApi,
  cleanShoppingListApi,
  deleteProductApi,
  deleteShoppingListApi,
  getAllShoppingListsApi,
  getShoppingListByIdApi,
  leaveShoppingListApi,
  removeMemberFromShoppingListApi,
  updateProductApi,
  updateShoppingListApi,
} from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { serving } from '#/api/rest/serving';
import { outcomesOf } from '#/core/store/requestActions';
import { groupProducts, withChangedProduct, withoutProduct } from './productGroups';
import { selectCurrentShoppingList } from './shoppingListSelectors';
import { ShoppingListActions as Actions } from './shoppingListSlice';
import type { GroupedShoppingList } from './ShoppingListState';

type ListData = GroupedShoppingList['data'];

/** The user may have opened another list while the request was on its way. */
function* changeOpenList(id: string, change: (data: ListData) => Partial<ListData>) {
  const list = yield* select(selectCurrentShoppingList());
  if (list?._id === id) yield* put(Actions.setShoppingList({ ...list, data: { ...list.data, ...change(list.data) } }));
}

export const getAllShoppingListsSaga = requestSaga(Actions, 'getAllShoppingLists', getAllShoppingListsApi, {
  isReloaded: true,
});

export const getShoppingListByIdSaga = requestSaga(Actions, 'getShoppingListById', getShoppingListByIdApi);

export function* getShoppingListByIdSuccessSaga({ data }: ReturnType<typeof Actions.getShoppingListByIdSuccess>) {
  const list = data.data;
  if (!list) return;
  const products = groupProducts(list.data.products ?? []);
  yield* put(Actions.setShoppingList({ ...list, data: { ...list.data, products } }));
}

export const addShoppingListSaga = requestSaga(Actions, 'addShoppingList', addShoppingListApi, {
  reloadAction: Actions.getAllShoppingLists,
});

export const updateShoppingListSaga = serving(Actions, 'updateShoppingList', function* (data) {
  yield* request(updateShoppingListApi, data);
  yield* changeOpenList(data.shoppingListId, () => ({ name: data.name }));
});

export const deleteShoppingListSaga = serving(Actions, 'deleteShoppingList', function* (data) {
  yield* request(deleteShoppingListApi, data);
  settleUntil(Date.now(), ['addShoppingList']);
});

export const leaveShoppingListSaga = serving(Actions, 'leaveShoppingList', function* (data) {
  yield* request(leaveShoppingListApi, data);
});

export const removeMemberFromShoppingListSaga = serving(
  Actions,
  'removeMemberFromShoppingList',
  function* (data) {
    yield* request(removeMemberFromShoppingListApi, data);
    yield* put(Actions.removeMemberFromShoppingListSuccess());
    yield* changeOpenList(data.shoppingListId, ({ members }) => ({
      members: members?.filter(({ accountId }) => accountId !== data.memberAccountId),
    }));
  },
  outcomesOf(Actions, 'updateShoppingList'),
);

export const addProductManuallySaga = serving(Actions, 'addProductManually', function* (data) {
  yield* request(addProductManuallyApi, data);
  yield* put(Actions.addProductManuallySuccess());
});

export const updateProductSaga = serving(Actions, 'updateProduct', function* (data) {
  const { shoppingListId, productId, ...changes } = data;
  yield* request(updateProductApi, data);
  yield* put(Actions.updateProductSuccess());
  yield* changeOpenList(shoppingListId, ({ products = [] }) => ({
    products: withChangedProduct(products, productId, changes),
  }));
});

/** Fails as an addition does, which tells the screen when the user has lost the list. */
export const deleteProductSaga = serving(
  Actions,
  'deleteProduct',
  function* (data) {
    yield* request(deleteProductApi, data);
    yield* changeOpenList(data.shoppingListId, ({ products = [] }) => ({
      products: withoutProduct(products, data.productId),
    }));
  },
  outcomesOf(Actions, 'addProductManually'),
);

export const cleanShoppingListSaga = serving(Actions, 'cleanShoppingList', function* (data) {
  yield* request(cleanShoppingListApi, data);
});
