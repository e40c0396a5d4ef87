import { useFetched } from '#/core/store/useFetched';
import { NewPackageActions } from './newPackageSlice';

/** Asks for the materials and for the types that they come in. Gives the way to ask for both again. */
export function useLoadMaterials() {
  const types = useFetched(NewPackageActions.getPackageTypes, { eachVisit: true });
  const materials = useFetched(NewPackageActions.getPackageMaterials, { eachVisit: true });
  return () => [types, materials].forEach(({ onRetry }) => onRetry());
}
