import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';

export const selectRoot = () => (state: RootState) => state.impact;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const selectImpactInProgress = createPropertySelector('impactInProgress');
export const selectImpact = createPropertySelector('impact');
export const selectCurrentImpact = createPropertySelector('currentImpact');
export const selectPersonalImpact = createPropertySelector('personalImpact');
