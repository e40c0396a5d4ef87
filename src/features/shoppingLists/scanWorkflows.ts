import { put, select } from 'typed-redux-saga';
import { request } from '#/api/rest/request';
import {
  addProductFromHistoryApi,
  addProductManuallyApi,
  scanHistoryApi,
  scanShoppingListAddItemApi,
  scanShoppingListProductApi,
} from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { serving } from '#/api/rest/serving';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import { untilListFilled } from './listWorkflows';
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

export const scanShoppingAddProductSaga = requestSaga(Actions, 'scanShoppingAddProduct', addProductManuallyApi, {
  reloadAction: Actions.getAllShoppingLists,
});

export const scanHistorySaga = requestSaga(Actions, 'scanHistory', scanHistoryApi);

export const addProductFromHistorySaga = requestSaga(Actions, 'addProductFromHistory', addProductFromHistoryApi, {
  reloadAction: Actions.getAllShoppingLists,
  successSaga: (_result, data) => untilListFilled(data?.shoppingListId as string),
});
