import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';

export const selectRoot = () => (state: RootState) => state.banks;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const isInProgress = createPropertySelector('inProgress');
export const selectBanks = createPropertySelector('data');
export const selectEtag = createPropertySelector('etag');
