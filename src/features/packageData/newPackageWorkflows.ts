import { call, put } from 'typed-redux-saga';
import { endpointImageSagaCreator } from '#/api/rest/endpointImageSagaCreator';
import {
  createNewPackageV2,
  getPackageMaterials,
  getPackageTypes,
  getProductCategories,
  updatePackageImage,
} from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { handleError } from '#/api/rest/handleError';
import { request } from '#/api/rest/request';
import { every } from '#/core/workflow/watch';
import { selectPackageMaterialsEtag, selectPackageTypesEtag, selectProductCategoriesEtag } from './newPackageSelectors';
import { NewPackageActions } from './newPackageSlice';

export const getProductCategoriesSaga = endpointSagaCreator({
  endpoint: getProductCategories,
  success: NewPackageActions.getProductCategoriesSuccess,
  fail: NewPackageActions.getProductCategoriesFail,
  error: NewPackageActions.getProductCategoriesError,
  reloadAction: NewPackageActions.getProductCategories,
  etagSelector: selectProductCategoriesEtag,
});

export const getPackageMaterialsSaga = endpointSagaCreator({
  endpoint: getPackageMaterials,
  success: NewPackageActions.getPackageMaterialsSuccess,
  fail: NewPackageActions.getPackageMaterialsFail,
  error: NewPackageActions.getPackageMaterialsError,
  reloadAction: NewPackageActions.getPackageMaterials,
  etagSelector: selectPackageMaterialsEtag,
});

export const getPackageTypesSaga = endpointSagaCreator({
  endpoint: getPackageTypes,
  success: NewPackageActions.getPackageTypesSuccess,
  fail: NewPackageActions.getPackageTypesFail,
  error: NewPackageActions.getPackageTypesError,
  reloadAction: NewPackageActions.getPackageTypes,
  etagSelector: selectPackageTypesEtag,
});

export function* addNewProductInfoSaga({
  data,
  resolve,
  reject,
}: ReturnType<typeof NewPackageActions.createNewPackage>) {
  const { code, code_type, packageId, fields } = data;
  try {
    const form = { fields: { code, code_type, packageId, ...fields } };
    const { result } = yield* request(createNewPackageV2, {}, form);
    yield* put(NewPackageActions.createNewPackageSuccess(result));
    resolve?.(result);
  } catch (err) {
    yield* call(handleError, {
      err,
      failAction: NewPackageActions.createNewPackageFail,
      errorAction: NewPackageActions.createNewPackageError,
      reject,
      extraInfo: { module: 'addNewProductInfoSaga' },
    });
  }
}

export const updatePackageImageSaga = endpointImageSagaCreator({
  endpoint: updatePackageImage,
  success: NewPackageActions.updatePackageImageSuccess,
  fail: NewPackageActions.updatePackageImageFail,
  error: NewPackageActions.updatePackageImageError,
});

export const newPackageWatchers = () => [
  every(NewPackageActions.getProductCategories, getProductCategoriesSaga),
  every(NewPackageActions.getPackageMaterials, getPackageMaterialsSaga),
  every(NewPackageActions.getPackageTypes, getPackageTypesSaga),
  every(NewPackageActions.createNewPackage, addNewProductInfoSaga),
  every(NewPackageActions.updatePackageImage, updatePackageImageSaga),
];
