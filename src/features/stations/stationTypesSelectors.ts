import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';
import { shared } from '#/core/store/shared';

export const selectRoot = () => (state: RootState) => state.stationTypes;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const isInProgress = createPropertySelector('inProgress');
export const selectEtag = createPropertySelector('etag');
export const selectStationTypes = createPropertySelector('data');

/** Their names by id. */
export const selectStationTypesById = shared(() =>
  createSelector([selectStationTypes()], (types) => Object.fromEntries(types.map(({ id, name }) => [id, name]))),
);

export const selectStationTypesInfoById = shared(() =>
  createSelector([selectStationTypes()], (types) => Object.fromEntries(types.map((type) => [type.id, type]))),
);
