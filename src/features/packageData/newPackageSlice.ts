import type { Reducer } from '@reduxjs/toolkit';
import type { PackageMaterial, PackageType, ProductCategory } from '#/api/records/packageCatalog';
import type { ImageUpload } from '#/api/rest/endpointImageSagaCreator';
import { actionSet } from '#/core/store/actionSet';
import { fetchDone, fetchSteps, type FetchState } from '#/core/store/fetchState';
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

/** The plain request fields tell of an answer or a photo that is being sent. */
export type NewPackageState = typeof categories.initialState &
  typeof materials.initialState &
  typeof types.initialState &
  Omit<FetchState, 'data'>;

const initialState: NewPackageState = {
  ...categories.initialState,
  ...materials.initialState,
  ...types.initialState,
  inProgress: false,
  error: '',
  errorExtraInfo: {},
  etag: null,
};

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
