import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';

export const selectRoot = () => (state: RootState) => state.trophies;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const selectTrophiesInProgress = createPropertySelector('trophiesInProgress');
export const selectTrophyStatus = createPropertySelector('trophyStatus');
export const selectTrophyValidationStatus = createPropertySelector('trophyValidationStatus');
export const selectTrophyValidationStatusError = createPropertySelector('trophyValidationStatusError');
