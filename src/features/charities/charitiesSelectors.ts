import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';

export const selectRoot = () => (state: RootState) => state.charities;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const isInProgress = createPropertySelector('inProgress');
export const selectCharities = createPropertySelector('data');
export const selectEtag = createPropertySelector('etag');
export const selectCharityButtonCampaign = createPropertySelector('charityButtonCampaign');
