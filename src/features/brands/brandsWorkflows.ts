import { put, select } from 'typed-redux-saga';
import { getBrands } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { every } from '#/core/workflow/watch';
import { isInProgress, selectEtag } from './brandsSelectors';
import { BrandsActions } from './brandsSlice';

const getBrandsSaga = endpointSagaCreator({
  endpoint: getBrands,
  success: BrandsActions.getBrandsSuccess,
  fail: BrandsActions.getBrandsFail,
  error: BrandsActions.getBrandsError,
  reloadAction: BrandsActions.getBrands,
  etagSelector: selectEtag,
});

export function* getBrandsItemsSaga() {
  if (yield* select(isInProgress())) return;
  yield* put(BrandsActions.getBrands({ etag: yield* select(selectEtag()) }));
}

export const brandWatchers = () => [
  every(BrandsActions.getBrands, getBrandsSaga),
  every(BrandsActions.getBrandsData, getBrandsItemsSaga),
];
export default brandWatchers;
