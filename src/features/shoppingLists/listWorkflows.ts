import { delay, put, race, select, take } from 'typed-redux-saga';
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
import { groupProducts, productsIn, withChangedProduct, withoutProduct } from './productGroups';
import { valuesOf } from './productValues';
import { selectCurrentShoppingList } from './shoppingListSelectors';
import { ShoppingListActions as Actions } from './shoppingListSlice';
import type { GroupedShoppingList } from './ShoppingListState';

type ListData = GroupedShoppingList['data'];
type ProductUpdate = ReturnType<typeof Actions.updateProduct>['data'];

/** For so long what has come of the open list passes for what the others have, in milliseconds. */
const STILL_NEW = 10_000;
let lastNews = 0;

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
  lastNews = Date.now();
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

/** The longest wait for a list that is fetched again, in milliseconds. */
const PATIENCE = 3000;

/** An open list that is empty would still say so after its first product has been added. */
export function* untilFilled(shoppingListId: string) {
  const list = yield* select(selectCurrentShoppingList());
  if (list?._id !== shoppingListId || productsIn(list.data.products).length) return;
  const { setShoppingList, getShoppingListByIdFail, getShoppingListByIdError } = Actions;
  const ends = [setShoppingList.type, getShoppingListByIdFail.type, getShoppingListByIdError.type];
  yield* race({ end: take(ends), late: delay(PATIENCE) });
}

export const addProductManuallySaga = serving(Actions, 'addProductManually', function* (data) {
  yield* request(addProductManuallyApi, data);
  yield* untilFilled(data.shoppingListId);
  yield* put(Actions.addProductManuallySuccess());
});

function* fetchProducts(shoppingListId: string) {
  const { result } = yield* request(getShoppingListByIdApi, { shoppingListId });
  return result?.data.products ?? [];
}

/** The service takes a product whole, so what the user has left alone goes back as the others have it by now. */
function* withOthersChanges({ before, ...update }: ProductUpdate) {
  const list = yield* select(selectCurrentShoppingList());
  if (!before || list?._id !== update.shoppingListId) return update;
  const isNew = (list.data.members?.length ?? 0) < 2 || Date.now() - lastNews < STILL_NEW;
  const products = isNew ? productsIn(list.data.products) : yield* fetchProducts(list._id);
  const product = products.find(({ _id }) => _id === update.productId);
  if (!product) return update;
  const now = valuesOf(product.data);
  return {
    ...update,
    name: update.name === before.name ? now.name : update.name,
    amount: update.amount === before.amount ? now.amount : update.amount,
    completed: update.completed === before.completed ? now.completed : update.completed,
  };
}

export const updateProductSaga = serving(Actions, 'updateProduct', function* (data) {
  const update = yield* withOthersChanges(data);
  const { shoppingListId, productId, ...changes } = update;
  yield* request(updateProductApi, update);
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

/** What others have added meanwhile stays, as does what an age limit hides. */
export const cleanShoppingListSaga = serving(Actions, 'cleanShoppingList', function* ({ shoppingListId, seen }) {
  const ids = seen && (yield* fetchProducts(shoppingListId)).map(({ _id }) => _id);
  if (!ids || ids.every((id) => seen.includes(id))) return yield* request(cleanShoppingListApi, { shoppingListId });
  for (const productId of ids.filter((id) => seen.includes(id))) {
    yield* request(deleteProductApi, { shoppingListId, productId });
  }
});
