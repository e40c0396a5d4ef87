import { createSelector } from '@reduxjs/toolkit';
import type { Station } from '#/api/records/station';
import type { RootState } from '#/app/reducers';
import { selectStationDistanceForScan } from '#/core/appInfo/appInfoSelectors';
import { selectCoordinates } from '#/core/device/deviceSelectors';
import type { Coordinates } from '#/core/device/deviceSlice';
import { STATION_DISTANCE_FOR_REPORT } from '#/core/limits';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';
import { shared } from '#/core/store/shared';
import { filterStationsByLocation, type StationAtDistance } from './filterStationsByLocation';

export const selectRoot = () => (state: RootState) => state.stations;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const isInProgress = createPropertySelector('inProgress');
export const selectStationsNearUser = createPropertySelector('stationsNear');
export const selectStationsNearUserCoords = createPropertySelector('coordsNearUpdate');
export const selectMyStations = createPropertySelector('myStations');
export const selectStationDetailsTargetId = createPropertySelector('stationDetailsTargetId');
export const selectViewedStationCard = createPropertySelector('viewedStationCard');
export const selectStationTypesIds = createPropertySelector('stationTypesIds');
export const selectIsNotActiveMarkers = createPropertySelector('isNotActiveMarkers');
export const selectIsFilterModalVisible = createPropertySelector('isFilterModalVisible');
export const selectIsRecyclingModalVisible = createPropertySelector('isRecyclingModalVisible');
export const selectIsRecyclingBagChangeModalVisible = createPropertySelector('isRecyclingBagChangeModalVisible');
export const selectIsExceedGroupAmountModelVisible = createPropertySelector('isExceedGroupAmountModelVisible');
export const selectIsUpdatePositionOnMap = createPropertySelector('isUpdatePositionOnMap');
export const selectIsMyStationsExpanded = createPropertySelector('isMyStationsExpanded');
export const selectStations = createPropertySelector('data');
export const isGetStationsFromServer = createPropertySelector('isGetStationsFromServer');

export const selectStationById = (id: string) =>
  createSelector([selectStationsNearUser()], (stations) => stations.find((station) => station.id === id));

type Measure = (stations: Station[], position: { latitude: number; longitude: number }) => StationAtDistance[];

/** Without a position of the user nothing is near. */
const aroundUser = (stations: Station[], { latitude, longitude }: Coordinates, measure: Measure) =>
  latitude && longitude ? measure(stations, { latitude, longitude }) : [];

/** Where the user can drop packages off, nearest first. */
export const selectStationsForScan = shared(() =>
  createSelector(
    [selectStationsNearUser(), selectCoordinates(), selectStationDistanceForScan()],
    (stations, coordinates, reach) =>
      aroundUser(stations, coordinates, (...from) => filterStationsByLocation(...from, reach, true)),
  ),
);

/** What the user may have something to say about, nearest first. */
export const selectStationsForScanReport = shared(() =>
  createSelector([selectStationsNearUser(), selectCoordinates()], (stations, coordinates) =>
    aroundUser(stations, coordinates, (...from) => filterStationsByLocation(...from, STATION_DISTANCE_FOR_REPORT)),
  ),
);
