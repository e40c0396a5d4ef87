import { put, select } from 'typed-redux-saga';
import { getBrands } from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { every } from '#/core/workflow/watch';
import { isInProgress, selectEtag } from './brandsSelectors';
import { BrandsActions } from './brandsSlice';

const getBrandsSaga = requestSaga(BrandsActions, 'getBrands', getBrands, {
  isReloaded: true,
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
