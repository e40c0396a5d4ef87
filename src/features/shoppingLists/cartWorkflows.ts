import { put, select } from 'typed-redux-saga';
import type { ShoppingListRecord } from '#/api/records/shoppingList';
import { request } from '#/api/rest/request';
import {
  addProductFromHistoryApi,
  deleteProductApi,
  getShoppingListByIdApi,
  scanShoppingListAddItemApi,
} from '#/api/rest/endpoints';
import { Refusal } from '#/api/rest/Refusal';
import { serving } from '#/api/rest/serving';
import { nameOrCode } from '#/core/text/nameOrCode';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { addList } from './listWorkflows';
import { addItemRequest } from './scanWorkflows';
import { selectActiveShoppingList, selectNewShoppingListProductCode } from './shoppingListSelectors';
import { ShoppingListActions as Actions } from './shoppingListSlice';
import type { CardProduct } from './ShoppingListState';

const showToast = (product: CardProduct, list: ShoppingListRecord, { isAdd = true, isCreatedNewList = false } = {}) =>
  put(
    Actions.setAddRemoveProductToast({
      isAdd,
      isCreatedNewList,
      productName: nameOrCode(product),
      productImage: product.image,
      shoppingListName: list.data.name,
    }),
  );

/** Apart from the fetch of the open list, so that neither answer is taken for the other. */
function* fetchActiveList() {
  const { result } = yield* request(getShoppingListByIdApi, { shoppingListId: 'latest' });
  yield* put(Actions.setActiveShoppingListSuccess(result));
  return result;
}

function* addToList(list: ShoppingListRecord, product: CardProduct) {
  yield* request(scanShoppingListAddItemApi, addItemRequest(list._id, product));
  yield* showToast(product, list);
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SHOPPING_LIST_ADD_ITEM, {
    type: 'Product card',
    packageName: nameOrCode(product),
    packageId: product.code,
  });
}

function* removeFromList(list: ShoppingListRecord, product: CardProduct, productId: string) {
  const shoppingListId = list._id;
  yield* request(deleteProductApi, { shoppingListId, productId });
  yield* showToast(product, list, { isAdd: false });
  const event = { type: 'Product card', code: product.code, shoppingListId };
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SHOPPING_LIST_DELETE_ITEM, event);
}

export const setActiveShoppingListSaga = serving(Actions, 'setActiveShoppingList', fetchActiveList);

export const addScannedItemToShoppingListSaga = serving(Actions, 'addScannedItemToShoppingList', function* (product) {
  if (!product.code) throw new Refusal(undefined);
  const list = yield* select(selectActiveShoppingList());
  if (list) yield* addToList(list, product);
  yield* put(Actions.addScannedItemToShoppingListSuccess());
});

/** Lasts until the active list shows the change: a press before that would send the same request again. */
export const handleShoppingCartButtonPressInProductCartSaga = serving(
  Actions,
  'addScannedItemToShoppingList',
  function* (product) {
    if (!product.code) throw new Refusal(undefined);
    const held = yield* select(selectActiveShoppingList());
    const list = held?.data.products?.length ? held : yield* fetchActiveList();
    if (!list) {
      yield* put(ScannerActions2.setScanDetails(null));
      yield* put(Actions.setIsAddNewShoppingListModel(true));
      yield* put(Actions.setNewShoppingListProductCode(product));
      return;
    }
    const listed = list.data.products?.find(({ data }) => data.code === product.code);
    if (listed && list !== held) {
      // The button didn't know of it and offered to add it, so this press must not take it off.
      yield* showToast(product, list);
      return;
    }
    yield* listed ? removeFromList(list, product, listed._id) : addToList(list, product);
    yield* fetchActiveList();
  },
  { extraInfo: { module: 'handleShoppingCartButtonPressInProductCartSaga' } },
);

export const createNewShoppingListAndAddProductSaga = serving(
  Actions,
  'createNewShoppingListAndAddProduct',
  function* (data) {
    // Read first: closing the modal clears it.
    const product = yield* select(selectNewShoppingListProductCode());
    const { result: list } = yield* addList(data);
    if (product) {
      const products = [{ code: product.code, amount: 1 }];
      yield* request(addProductFromHistoryApi, { shoppingListId: list._id, products });
      yield* showToast(product, list, { isCreatedNewList: true });
      const event = { type: 'ProductCard', name: list.data.name };
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SHOPPING_LIST_CREATE_LIST, event);
    }
    yield* put(Actions.createNewShoppingListAndAddProductSuccess());
  },
);
