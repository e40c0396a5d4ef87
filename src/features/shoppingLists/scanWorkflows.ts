import { put, select } from 'typed-redux-saga';
import { asList } from '#/api/records/lists';
import { acceptedResult } from '#/api/rest/acceptedResult';
import { ask } from '#/api/rest/ask';
import {
  addProductFromHistoryApi,
  addProductManuallyApi,
  scanHistoryApi,
  scanShoppingListAddItemApi,
  scanShoppingListProductApi,
} from '#/api/rest/endpoints';
import { endpointSagaCreator, NO_INTERNET_CONNECTION } from '#/api/rest/endpointSagaCreator';
import { Refusal } from '#/api/rest/Refusal';
import { selectIsOnline } from '#/core/app/appSelectors';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import { failuresOf, serving, type DataOf } from './serving';
import { ShoppingListActions as Actions } from './shoppingListSlice';
import type { CardProduct } from './ShoppingListState';

export const addItemRequest = (shoppingListId: string, { code, name, image }: CardProduct) => ({
  shoppingListId,
  code,
  name,
  ...(image && { image: { key: null, source: image } }),
});

const lookUpAndAdd = serving(
  'shoppingListScanSaga',
  'scanShoppingList',
  function* ({ data, shoppingListId }: DataOf<'scanShoppingList'>) {
    if (!(yield* select(selectIsOnline()))) throw new Error(NO_INTERNET_CONNECTION);
    const product = (yield* ask(scanShoppingListProductApi, data)).result?.data;
    if (!product) throw new Refusal(undefined);
    const { isUnderAgeRestriction } = yield* select(selectCheckUserRestrictedView(), { scan: product });
    if (isUnderAgeRestriction) return { isUnderAgeRestriction, age: product.gpcCategory?.age_restriction };
    yield* ask(scanShoppingListAddItemApi, addItemRequest(shoppingListId, product));
    yield* put(Actions.scanShoppingListSuccess(product));
    return product;
  },
);

export function* shoppingListScanSaga(action: Parameters<typeof lookUpAndAdd>[0]) {
  yield* lookUpAndAdd(action);
  yield* put(Actions.getAllShoppingLists());
}

export const scanShoppingAddProductSaga = endpointSagaCreator({
  endpoint: addProductManuallyApi,
  extractResult: (response) => acceptedResult(response),
  reloadAction: Actions.getAllShoppingLists,
  success: Actions.scanShoppingAddProductSuccess,
  ...failuresOf('scanShoppingAddProduct'),
});

export const scanHistorySaga = endpointSagaCreator({
  endpoint: scanHistoryApi,
  extractResult(response) {
    acceptedResult(response);
    return { ...response.body, results: asList(response.body.results) };
  },
  success: Actions.scanHistorySuccess,
  ...failuresOf('scanHistory'),
});

export const addProductFromHistorySaga = endpointSagaCreator({
  endpoint: addProductFromHistoryApi,
  extractResult: (response) => acceptedResult(response),
  reloadAction: Actions.getAllShoppingLists,
  success: Actions.addProductFromHistorySuccess,
  *successSaga() {
    yield* put(Actions.setActiveShoppingList());
  },
  ...failuresOf('addProductFromHistory'),
});
