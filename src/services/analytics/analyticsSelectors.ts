import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';

export const selectRoot = () => (state: RootState) => state.analytics;
const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const selectCollectedScans = createPropertySelector('collectedScans');
export const selectTrackingScreen = createPropertySelector('trackingScreen');
