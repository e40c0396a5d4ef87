import type { Reducer } from '@reduxjs/toolkit';
import type { PackageMaterial, PackageType, ProductCategory } from '#/api/records/packageCatalog';
import type { ImageUpload } from '#/api/rest/endpointImageSagaCreator';
import { actionSet } from '#/core/store/actionSet';
import { fetchDone, fetchSteps } from '#/core/store/fetchState';
import { change } from '#/core/store/requestActions';
import { on, onRequest, sliceReducer } from '#/core/store/sliceReducer';
import { StoreEntity } from '#/core/store/StoreEntity';
import { UserActions } from '#/core/user/userSlice';
import type { PackageAnswers, PackageIdentity } from './missingData';

const catalog = <Name extends string, Item>(entityName: Name, entityInitialValue: Item[]) =>
  new StoreEntity({ entityName, entityInitialValue, actionsPrefix: 'NewPackage/', withEtag: true });

const categories = catalog('productCategories', [] as ProductCategory[]);
const materials = catalog('packageMaterials', [] as PackageMaterial[]);
const types = catalog('packageTypes', [] as PackageType[]);

const initialState = {
  ...categories.initialState,
  ...materials.initialState,
  ...types.initialState,
  // Of an answer or a photo that is being sent
  inProgress: false,
  error: '' as unknown,
  errorExtraInfo: {} as unknown,
  etag: null as string | null,
};

export type NewPackageState = typeof initialState;

export const { actions: NewPackageActions, types: NewPackageTypes } = actionSet('NewPackage/', {
  ...categories.actionDefinitions,
  ...materials.actionDefinitions,
  ...types.actionDefinitions,
  ...change('createNewPackage')<PackageIdentity & { fields: PackageAnswers }>(),
  ...change('updatePackageImage')<ImageUpload>(),
});

export const newPackageReducer: Reducer<NewPackageState> = sliceReducer(
  initialState,
  categories.actions,
  materials.actions,
  types.actions,
  onRequest(NewPackageActions, ['createNewPackage', 'updatePackageImage'], { ...fetchSteps, success: fetchDone }),
  on(UserActions.logout, () => initialState),
);
