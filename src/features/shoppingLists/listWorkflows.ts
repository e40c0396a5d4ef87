import { all, call, delay, put, race, select, take } from 'typed-redux-saga';
import { isSince } from '#/api/lostAnswers/entries';
import { requestAndLook } from '#/api/lostAnswers/outcome/look';
import { settleAll } from '#/api/lostAnswers/outcome/sentBefore';
import { NO_INTERNET_CONNECTION, request } from '#/api/rest/request';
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
import { isUnanswered, type RequestFailure } from '#/api/rest/RequestFailure';
import { requestSaga } from '#/api/rest/requestSaga';
import { serving, type FailureOptions } from '#/api/rest/serving';
import { AppActions } from '#/core/app/appSlice';
import { reuseUnchanged } from '#/core/store/reuseUnchanged';
import { outcomesOf } from '#/core/store/requestActions';
import type { Workflow } from '#/core/workflow/watch';
import { retryPauses } from '#/core/workflow/retryPauses';
import { groupProducts, productsIn, withChangedProduct, withoutProduct } from './productGroups';
import { changesIn, valuesOf, type WholeProduct } from './productValues';
import { selectCurrentShoppingList, selectSeenShoppingLists, selectWaitingUpdates } from './shoppingListSelectors';
import { ShoppingListActions as Actions } from './shoppingListSlice';
import type { GroupedShoppingList, ProductUpdate } from './ShoppingListState';

type ListData = GroupedShoppingList['data'];

/** For so long what has come of the open list passes for what the others have, in milliseconds. */
const STILL_NEW = 2000;
let lastFetch = { of: '', at: 0 };

function* productsOfOpenList(id: string) {
  const list = yield* select(selectCurrentShoppingList());
  return list?._id === id ? productsIn(list.data.products) : [];
}

/** The user may have opened another list while the request was on its way. Then this one has the change when it returns. */
function* changeList(id: string, change: (data: ListData) => Partial<ListData>) {
  const open = yield* select(selectCurrentShoppingList());
  const isOpen = open?._id === id;
  const list = isOpen ? open : (yield* select(selectSeenShoppingLists()))[id];
  if (!list) return;
  const changed = { ...list, data: { ...list.data, ...change(list.data) } };
  yield* put(isOpen ? Actions.setShoppingList(changed) : Actions.setSeenShoppingList(changed));
}

export const getAllShoppingListsSaga = requestSaga(Actions, 'getAllShoppingLists', getAllShoppingListsApi, {
  isReloaded: true,
});

export const getShoppingListByIdSaga = requestSaga(Actions, 'getShoppingListById', getShoppingListByIdApi);

export function* getShoppingListByIdSuccessSaga({ data }: ReturnType<typeof Actions.getShoppingListByIdSuccess>) {
  const list = data.data;
  if (!list) return;
  lastFetch = { of: list._id, at: Date.now() };
  const products = reuseUnchanged(yield* productsOfOpenList(list._id), list.data.products ?? []);
  const order = products.map(({ _id }) => _id);
  yield* put(Actions.setShoppingList({ ...list, order, data: { ...list.data, products: groupProducts(products) } }));
}

/** When the answer got lost, the overview has the new list. */
export function* addList(data: { name: string }) {
  return yield* requestAndLook(addShoppingListApi, data, function* ({ firstSentAt }) {
    const { result: lists } = yield* request(getAllShoppingListsApi);
    const result = lists.find(
      ({ data: { name }, meta }) =>
        name === data.name && isSince(Date.parse(meta?.timestamp.createdAt ?? ''), firstSentAt),
    );
    return result ? { result } : false;
  });
}

export const addShoppingListSaga = serving(Actions, 'addShoppingList', function* (data) {
  const { result } = yield* addList(data);
  yield* put(Actions.addShoppingListSuccess({ data: result, isChanged: true }));
  return result;
});

export const updateShoppingListSaga = serving(Actions, 'updateShoppingList', function* (data) {
  yield* request(updateShoppingListApi, data);
  settleAll('addShoppingList');
  yield* changeList(data.shoppingListId, () => ({ name: data.name }));
});

export const deleteShoppingListSaga = serving(Actions, 'deleteShoppingList', function* (data) {
  yield* request(deleteShoppingListApi, data);
  settleAll('addShoppingList');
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
    yield* changeList(data.shoppingListId, ({ members }) => ({
      members: members?.filter(({ accountId }) => accountId !== data.memberAccountId),
    }));
  },
  outcomesOf(Actions, 'updateShoppingList'),
);

/** The longest wait for a list that is fetched again, in milliseconds. */
const TIMEOUT = 3000;

/** An open list that is empty would still say so after its first product has been added. */
export function* untilListFilled(shoppingListId: string) {
  const list = yield* select(selectCurrentShoppingList());
  if (list?._id !== shoppingListId || productsIn(list.data.products).length) return;
  const { setShoppingList, getShoppingListByIdFail, getShoppingListByIdError } = Actions;
  const ends = [setShoppingList.type, getShoppingListByIdFail.type, getShoppingListByIdError.type];
  yield* race({ end: take(ends), late: delay(TIMEOUT) });
}

/** Tells the screen when the user has lost the list. */
const failAsAddition = ({ shoppingListId }: { shoppingListId: string }): FailureOptions => ({
  fail: Actions.addProductManuallyFail,
  error: (failure: unknown) => Actions.addProductManuallyError(failure, shoppingListId),
});

export const addProductManuallySaga = serving(
  Actions,
  'addProductManually',
  function* (data) {
    yield* request(addProductManuallyApi, data);
    yield* untilListFilled(data.shoppingListId);
    yield* put(Actions.addProductManuallySuccess());
  },
  failAsAddition,
);

function* fetchProducts(shoppingListId: string) {
  try {
    const { result } = yield* request(getShoppingListByIdApi, { shoppingListId });
    return result?.data.products ?? [];
  } catch (failure) {
    // As after an addition, the screen learns that the user has lost the list.
    yield* put(Actions.addProductManuallyError(failure, shoppingListId));
    throw failure;
  }
}

/** As the others have them by now. */
function* latestProducts(shoppingListId: string) {
  const list = yield* select(selectCurrentShoppingList());
  const known = yield* productsOfOpenList(shoppingListId);
  const isShared = (list?.data.members?.length ?? 0) > 1;
  const isNew = !isShared || (lastFetch.of === shoppingListId && Date.now() - lastFetch.at < STILL_NEW);
  return known.length && isNew ? known : yield* fetchProducts(shoppingListId);
}

/** By the next day others on the list may want the same product again. */
const SHARED_UPDATE_LASTS = 24 * 60 * 60 * 1000;

/** The system may have ended the app before there was a network. */
export function* resumeUpdatesSaga() {
  const updates = yield* select(selectWaitingUpdates());
  yield* put(Actions.setWaitingUpdates([]));
  for (const update of updates) {
    const isNew = Date.now() - (update.moment ?? 0) < SHARED_UPDATE_LASTS;
    if (isNew || !update.isShared) yield* put(Actions.updateProduct(update));
  }
}

const isOutOfReach = (failure: RequestFailure) => isUnanswered(failure) || failure.message === NO_INTERNET_CONNECTION;

/**
 * Shops are poor in reception. The same change may arrive twice, so it is sent until there is an answer. The service takes
 * a product whole.
 */
function* sendUpdate(update: ProductUpdate): Workflow<WholeProduct> {
  const { shoppingListId, productId } = update;
  const pauses = retryPauses();
  // One that somebody has deleted meanwhile is sent as it was: then the service says so.
  const before = yield* productsOfOpenList(shoppingListId);
  for (;;) {
    try {
      const products = [...(yield* latestProducts(shoppingListId)), ...before];
      const stored = products.find(({ _id }) => _id === productId)?.data;
      const values = { ...valuesOf(stored), ...changesIn(update) };
      yield* request(updateProductApi, { shoppingListId, productId, ...values });
      return values;
    } catch (failure) {
      if (!isOutOfReach(failure as RequestFailure)) throw failure;
      yield* race({ back: take(AppActions.setIsOnline.type), later: delay(pauses.next().value) });
    }
  }
}

export const updateProductSaga = serving(Actions, 'updateProduct', function* (data) {
  try {
    const values = yield* sendUpdate(data);
    yield* put(Actions.updateProductSuccess());
    yield* changeList(data.shoppingListId, ({ products = [] }) => ({
      products: withChangedProduct(products, data.productId, values),
    }));
  } finally {
    const waiting = yield* select(selectWaitingUpdates());
    yield* put(Actions.setWaitingUpdates(waiting.filter((update) => update !== data)));
  }
});

export const deleteProductSaga = serving(
  Actions,
  'deleteProduct',
  function* (data) {
    yield* request(deleteProductApi, data);
    yield* changeList(data.shoppingListId, ({ products = [] }) => ({
      products: withoutProduct(products, data.productId),
    }));
  },
  failAsAddition,
);

const SIDE_BY_SIDE = 3;

/** What deletions have changed is fetched again once none is on its way, and not after each. */
function* deleteProducts(shoppingListId: string, ids: string[]) {
  const left = [...ids];
  function* deleteNext(): Workflow {
    for (let productId = left.pop(); productId; productId = left.pop()) {
      yield* request(deleteProductApi, { shoppingListId, productId });
    }
  }
  yield* all(Array.from({ length: SIDE_BY_SIDE }, () => call(deleteNext)));
}

/** What others have added meanwhile stays, as does what an age limit hides. */
export const cleanShoppingListSaga = serving(Actions, 'cleanShoppingList', function* ({ shoppingListId, seen }) {
  const ids = seen && (yield* fetchProducts(shoppingListId)).map(({ _id }) => _id);
  if (!ids || ids.every((id) => seen.includes(id))) return yield* request(cleanShoppingListApi, { shoppingListId });
  yield* deleteProducts(
    shoppingListId,
    ids.filter((id) => seen.includes(id)),
  );
});
