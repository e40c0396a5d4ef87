import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';

export const selectRoot = () => (state: RootState) => state.guides;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const selectGuides = createPropertySelector('guides');
export const selectGuidesInProgress = createPropertySelector('guidesInProgress');
export const selectGuidesEtag = createPropertySelector('guidesEtag');
