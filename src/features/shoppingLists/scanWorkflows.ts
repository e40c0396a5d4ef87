import { put, select } from 'typed-redux-saga';
import { request } from '#/api/rest/request';
import {
  addProductFromHistoryApi,
  addProductManuallyApi,
  scanHistoryApi,
  scanShoppingListAddItemApi,
  scanShoppingListProductApi,
} from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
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

export const shoppingListScanSaga = serving(
  'shoppingListScanSaga',
  'scanShoppingList',
  function* ({ data, shoppingListId }: DataOf<'scanShoppingList'>) {
    const { data: product } = (yield* request(scanShoppingListProductApi, data)).result;
    const { isUnderAgeRestriction } = yield* select(selectCheckUserRestrictedView(), { scan: product });
    if (isUnderAgeRestriction) return { isUnderAgeRestriction, age: product.gpcCategory?.age_restriction };
    yield* request(scanShoppingListAddItemApi, addItemRequest(shoppingListId, product));
    yield* put(Actions.scanShoppingListSuccess(product));
    return product;
  },
);

export const scanShoppingAddProductSaga = endpointSagaCreator({
  endpoint: addProductManuallyApi,
  reloadAction: Actions.getAllShoppingLists,
  success: Actions.scanShoppingAddProductSuccess,
  ...failuresOf('scanShoppingAddProduct'),
});

export const scanHistorySaga = endpointSagaCreator({
  endpoint: scanHistoryApi,
  success: Actions.scanHistorySuccess,
  ...failuresOf('scanHistory'),
});

export const addProductFromHistorySaga = endpointSagaCreator({
  endpoint: addProductFromHistoryApi,
  reloadAction: Actions.getAllShoppingLists,
  success: Actions.addProductFromHistorySuccess,
  ...failuresOf('addProductFromHistory'),
});
