import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';

export const selectRoot = () => (state: RootState) => state.stationInfoScreens;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const selectInfoScreens = createPropertySelector('infoScreens');
export const selectInfoScreensInProgress = createPropertySelector('infoScreensInProgress');
export const selectInfoScreensEtag = createPropertySelector('infoScreensEtag');
