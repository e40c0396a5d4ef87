import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';

export const selectRoot = () => (state: RootState) => state.newPackage;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const isInProgress = createPropertySelector('inProgress');
export const selectProductCategoriesEtag = createPropertySelector('productCategoriesEtag');
export const selectPackageMaterials = createPropertySelector('packageMaterials');
export const selectPackageMaterialsInProgress = createPropertySelector('packageMaterialsInProgress');
export const selectPackageMaterialsEtag = createPropertySelector('packageMaterialsEtag');
export const selectPackageTypes = createPropertySelector('packageTypes');
export const selectPackageTypesEtag = createPropertySelector('packageTypesEtag');
