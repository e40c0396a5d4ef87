import { put } from 'typed-redux-saga';
import { endpointImageSagaCreator } from '#/api/rest/endpointImageSagaCreator';
import {
  createNewPackageV2,
  getPackageMaterials,
  getPackageTypes,
  getProductCategories,
  updatePackageImage,
} from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { request } from '#/api/rest/request';
import { serving } from '#/api/rest/serving';
import { outcomesOf } from '#/core/store/requestActions';
import { every } from '#/core/workflow/watch';
import { selectPackageMaterialsEtag, selectPackageTypesEtag, selectProductCategoriesEtag } from './newPackageSelectors';
import { NewPackageActions } from './newPackageSlice';

export const getProductCategoriesSaga = requestSaga(NewPackageActions, 'getProductCategories', getProductCategories, {
  isReloaded: true,
  etagSelector: selectProductCategoriesEtag,
});

export const getPackageMaterialsSaga = requestSaga(NewPackageActions, 'getPackageMaterials', getPackageMaterials, {
  isReloaded: true,
  etagSelector: selectPackageMaterialsEtag,
});

export const getPackageTypesSaga = requestSaga(NewPackageActions, 'getPackageTypes', getPackageTypes, {
  isReloaded: true,
  etagSelector: selectPackageTypesEtag,
});

export const addNewProductInfoSaga = serving(
  NewPackageActions,
  'createNewPackage',
  function* ({ code, code_type, packageId, fields }) {
    const form = { fields: { code, code_type, packageId, ...fields } };
    const { result } = yield* request(createNewPackageV2, {}, form);
    yield* put(NewPackageActions.createNewPackageSuccess(result));
    return result;
  },
  { extraInfo: { module: 'addNewProductInfoSaga' } },
);

export const updatePackageImageSaga = endpointImageSagaCreator({
  endpoint: updatePackageImage,
  ...outcomesOf(NewPackageActions, 'updatePackageImage'),
});

export const newPackageWatchers = () => [
  every(NewPackageActions.getProductCategories, getProductCategoriesSaga),
  every(NewPackageActions.getPackageMaterials, getPackageMaterialsSaga),
  every(NewPackageActions.getPackageTypes, getPackageTypesSaga),
  every(NewPackageActions.createNewPackage, addNewProductInfoSaga),
  every(NewPackageActions.updatePackageImage, updatePackageImageSaga),
];
