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
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { groupProducts, withChangedProduct, withoutProduct } from './productGroups';
import { failuresOf, serving, type DataOf } from './serving';
import { selectCurrentShoppingList } from './shoppingListSelectors';
import { ShoppingListActions as Actions } from './shoppingListSlice';
import type { GroupedShoppingList } from './ShoppingListState';

type ListData = GroupedShoppingList['data'];

/** The user may have opened another list while the request was on its way. */
function* changeOpenList(id: string, change: (data: ListData) => Partial<ListData>) {
  const list = yield* select(selectCurrentShoppingList());
  if (list?._id === id) yield* put(Actions.setShoppingList({ ...list, data: { ...list.data, ...change(list.data) } }));
}

export const getAllShoppingListsSaga = endpointSagaCreator({
  endpoint: getAllShoppingListsApi,
  reloadAction: Actions.getAllShoppingLists,
  success: Actions.getAllShoppingListsSuccess,
  ...failuresOf('getAllShoppingLists'),
});

export const getShoppingListByIdSaga = endpointSagaCreator({
  endpoint: getShoppingListByIdApi,
  success: Actions.getShoppingListByIdSuccess,
  ...failuresOf('getShoppingListById'),
});

export function* getShoppingListByIdSuccessSaga({ data }: ReturnType<typeof Actions.getShoppingListByIdSuccess>) {
  const list = data.data;
  if (!list) return;
  const products = groupProducts(list.data.products ?? []);
  yield* put(Actions.setShoppingList({ ...list, data: { ...list.data, products } }));
}

export const addShoppingListSaga = endpointSagaCreator({
  endpoint: addShoppingListApi,
  reloadAction: Actions.getAllShoppingLists,
  success: Actions.addShoppingListSuccess,
  ...failuresOf('addShoppingList'),
});

export const updateShoppingListSaga = serving(
  'updateShoppingListSaga',
  'updateShoppingList',
  function* (data: DataOf<'updateShoppingList'>) {
    yield* request(updateShoppingListApi, data);
    yield* changeOpenList(data.shoppingListId, () => ({ name: data.name }));
  },
);

export const deleteShoppingListSaga = serving(
  'deleteShoppingListSaga',
  'deleteShoppingList',
  function* (data: DataOf<'deleteShoppingList'>) {
    yield* request(deleteShoppingListApi, data);
    settleUntil(Date.now(), ['addShoppingList']);
  },
);

export const leaveShoppingListSaga = serving(
  'leaveShoppingListSaga',
  'leaveShoppingList',
  function* (data: DataOf<'leaveShoppingList'>) {
    yield* request(leaveShoppingListApi, data);
  },
);

export const removeMemberFromShoppingListSaga = serving(
  'removeMemberFromShoppingListSaga',
  'updateShoppingList',
  function* (data: DataOf<'removeMemberFromShoppingList'>) {
    yield* request(removeMemberFromShoppingListApi, data);
    yield* put(Actions.removeMemberFromShoppingListSuccess());
    yield* changeOpenList(data.shoppingListId, ({ members }) => ({
      members: members?.filter(({ accountId }) => accountId !== data.memberAccountId),
    }));
  },
);

export const addProductManuallySaga = serving(
  'addProductManuallySaga',
  'addProductManually',
  function* (data: DataOf<'addProductManually'>) {
    yield* request(addProductManuallyApi, data);
    yield* put(Actions.addProductManuallySuccess());
  },
);

export const updateProductSaga = serving(
  'updateProductSaga',
  'updateProduct',
  function* (data: DataOf<'updateProduct'>) {
    const { shoppingListId, productId, ...changes } = data;
    yield* request(updateProductApi, data);
    yield* put(Actions.updateProductSuccess());
    yield* changeOpenList(shoppingListId, ({ products = [] }) => ({
      products: withChangedProduct(products, productId, changes),
    }));
  },
);

/** Fails as an addition does, which tells the screen when the user has lost the list. */
export const deleteProductSaga = serving(
  'deleteProductSaga',
  'addProductManually',
  function* (data: DataOf<'deleteProduct'>) {
    yield* request(deleteProductApi, data);
    yield* changeOpenList(data.shoppingListId, ({ products = [] }) => ({
      products: withoutProduct(products, data.productId),
    }));
  },
);

export const cleanShoppingListSaga = serving(
  'cleanShoppingListSaga',
  'cleanShoppingList',
  function* (data: DataOf<'cleanShoppingList'>) {
    yield* request(cleanShoppingListApi, data);
  },
);
