import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';
import { shared } from '#/core/store/shared';

export const selectRoot = () => (state: RootState) => state.station;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const selectStationError = createPropertySelector('error');
export const selectTempStation = createPropertySelector('tempStation');
export const selectReportStationImage = createPropertySelector('reportStationImage');
export const selectStationStatistics = createPropertySelector('stationStatistics');
export const selectIsInProgressStatistics = createPropertySelector('inProgress');
export const selectStationsInfo = createPropertySelector('stationsInfo');
export const selectAiBasedStationIdentification = createPropertySelector('aiBasedStationIdentification');
export const selectAiBasedMaterialDetected = createPropertySelector('aiBasedMaterialDetected');
export const selectUnControlAvailabilityTreasure = createPropertySelector('unControlAvailabilityTreasure');
export const selectUnControlAvailabilityChallenges = createPropertySelector('unControlAvailabilityChallenges');
export const selectReceiptLoadingState = createPropertySelector('receiptLoadingState');

/** The kinds of station that a user can register; undefined until they are here. */
export const selectCreateStationsInfo = shared(() =>
  createSelector([selectStationsInfo()], (kinds) => kinds?.filter(({ data }) => data.show_in_create_station)),
);
