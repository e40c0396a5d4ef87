import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';

export const selectRoot = () => (state: RootState) => state.streaks;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const selectActiveStreaks = createPropertySelector('activeStreaks');
export const selectLoading = createPropertySelector('loading');
export const selectError = createPropertySelector('error');
