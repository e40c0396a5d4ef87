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
import { serving } from '#/api/rest/serving';
import { outcomesOf } from '#/core/store/requestActions';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import { ShoppingListActions as Actions } from './shoppingListSlice';
import type { CardProduct } from './ShoppingListState';

export const addItemRequest = (shoppingListId: string, { code, name, image }: CardProduct) => ({
  shoppingListId,
  code,
  name,
  ...(image && { image: { key: null, source: image } }),
});

export const shoppingListScanSaga = serving(
  Actions,
  'scanShoppingList',
  function* ({ data, shoppingListId }) {
    const { data: product } = (yield* request(scanShoppingListProductApi, data)).result;
    const { isUnderAgeRestriction } = yield* select(selectCheckUserRestrictedView(), { scan: product });
    if (isUnderAgeRestriction) return { isUnderAgeRestriction, age: product.gpcCategory?.age_restriction };
    yield* request(scanShoppingListAddItemApi, addItemRequest(shoppingListId, product));
    yield* put(Actions.scanShoppingListSuccess(product));
    return product;
  },
  { extraInfo: { module: 'shoppingListScanSaga' } },
);

export const scanShoppingAddProductSaga = endpointSagaCreator({
  endpoint: addProductManuallyApi,
  reloadAction: Actions.getAllShoppingLists,
  ...outcomesOf(Actions, 'scanShoppingAddProduct'),
});

export const scanHistorySaga = endpointSagaCreator({
  endpoint: scanHistoryApi,
  ...outcomesOf(Actions, 'scanHistory'),
});

export const addProductFromHistorySaga = endpointSagaCreator({
  endpoint: addProductFromHistoryApi,
  reloadAction: Actions.getAllShoppingLists,
  ...outcomesOf(Actions, 'addProductFromHistory'),
});
