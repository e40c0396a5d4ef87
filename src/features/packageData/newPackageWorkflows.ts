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
import { endWithFailure } from '#/api/rest/endWithFailure';
import { Refusal } from '#/api/rest/Refusal';
import { sendUpload } from '#/api/rest/sendUpload';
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
    const answer = yield* call(sendUpload, {
      endpoint: createNewPackageV2,
      fields: { code, code_type, packageId, ...fields },
    });
    if (!answer.success) throw new Refusal(answer.error);
    yield* put(NewPackageActions.createNewPackageSuccess(answer.result));
    resolve?.(answer.result);
  } catch (err) {
    yield* call(endWithFailure, {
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
