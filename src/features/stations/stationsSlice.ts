import type { Reducer } from '@reduxjs/toolkit';
import type { Station } from '#/api/records/station';
import { AppActions } from '#/core/app/appSlice';
import type { Coordinates } from '#/core/device/deviceSlice';
import { actionSet } from '#/core/store/actionSet';
import type { FetchResult } from '#/core/store/fetchState';
import { requestAction } from '#/core/store/requestActions';
import { on, setField, setFields, setFieldToData, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';

/** The radius is in kilometres. */
export type Area = { lat: number; lng: number; radius: number };

/** What has kept a search from knowing the stations around the user. */
export type SearchObstacle = 'noPosition' | 'roughPosition' | 'noAnswer';

export type NearestStationResult = {
  /** Only a search that nothing has kept from knowing can tell that there is none. */
  outcome: 'found' | 'noneFound' | SearchObstacle;
  /** The nearest one in reach that takes a package of the drop-off. */
  foundStation: Station | null;
  /** All that are near, nearest first. */
  nearestStations: (Pick<Station, 'id' | 'owner' | 'distance' | 'isPublic'> & { stationCoordinates: string })[];
  userCoordinates: Coordinates;
};

export const initialState = {
  inProgress: false,
  /** Those around the place of the last search. */
  stationsNear: [] as Station[],
  coordsNearUpdate: null as Partial<Coordinates> | null,
  myStations: [] as Station[],
  /** The station whose details are open. */
  stationDetailsTargetId: null as string | null,
  /** The station whose card is in view. */
  viewedStationCard: undefined as Station | undefined,
  /** The map's filter; null lets all stations through. */
  stationTypesIds: null as string[] | null,
  isNotActiveMarkers: false,
  isMyStationsExpanded: false,
  isFilterModalVisible: false,
  isRecyclingModalVisible: false,
  isRecyclingBagChangeModalVisible: false,
  isExceedGroupAmountModelVisible: false,
  /** Asks the map to move to the user; the map lowers it again. */
  isUpdatePositionOnMap: false,

  error: '',
  data: [] as Station[],
  stationsLastUpdate: null as number | null,
  mapLocation: { latitude: 0, longitude: 0 },
  isGetStationsFromServer: false,
};

export type StationsState = typeof initialState;

const flag = (value: boolean) => ({ value });

export const { actions: StationsActions, types: StationsTypes } = actionSet('Stations/', {
  getNearestStation: requestAction<unknown, NearestStationResult>(),
  getNearestStationForCreateStation: requestAction<unknown, Station[]>(),
  /** For the map, which keeps them itself: those that its filter lets through. */
  getStationsInArea: requestAction<Area, Station[] | undefined>(),
  setLoadingStations: (data: boolean) => ({ data }),
  setStationsNear: (data: Station[], coords: Partial<Coordinates>) => ({ data, coords }),
  addOrUpdateStationManually: (data: Station) => ({ data }),
  removeStation: (id: string) => ({ id }),

  getMyStations: (data?: object) => ({ data }),
  getMyStationsSuccess: (data: FetchResult<Station[]>) => ({ data }),
  getMyStationsError: (error?: unknown) => ({ error }),

  setStationDetailsTargetId: (value: string | null) => ({ value }),
  setViewedStationCard: (value: Station | undefined) => ({ value }),
  setStationTypesIds: (value: string[] | null) => ({ value }),
  setNotActiveMarkers: flag,
  setFilterModalVisible: flag,
  setRecyclingModalVisible: flag,
  setRecyclingBagChangeModalVisible: flag,
  setExceedGroupAmountModelVisible: flag,
  setUpdatePositionOnMap: flag,
  setIsMyStationsExpanded: (isExpanded: boolean) => ({ isExpanded }),

  addStationManually: (data: Station) => ({ data }),
  setStations: (data: Station[]) => ({ data }),
  setMapLocation: (location: Partial<StationsState['mapLocation']>) => ({ location }),
  setStationsLastUpdate: () => ({}),
  reloadStations: () => ({}),
  setLoadingStationsFirst: (data: unknown) => ({ data }),
  loadedFromServer: (data: unknown) => ({ data }),
});

export const stationsReducer: Reducer<StationsState> = sliceReducer(
  initialState,
  on(StationsActions.setLoadingStations, setFieldToData('inProgress')),
  on(StationsActions.setStationsNear, (state, { data, coords }) => {
    state.inProgress = false;
    state.isGetStationsFromServer = true;
    state.stationsNear = data;
    state.coordsNearUpdate = coords;
  }),
  on(StationsActions.addOrUpdateStationManually, (state, { data }) => {
    const isKnown = state.stationsNear.some(({ id }) => id === data.id);
    if (isKnown) state.stationsNear = state.stationsNear.map((station) => (station.id === data.id ? data : station));
    else state.stationsNear.push(data);
  }),
  on(StationsActions.removeStation, (state, { id }) => {
    state.stationsNear = state.stationsNear.filter((station) => station.id !== id);
    state.myStations = state.myStations.filter((station) => station.id !== id);
  }),
  on(StationsActions.getMyStationsSuccess, (state, { data }) => {
    state.myStations = data.data.filter(({ pointType }) => pointType === 'STATION');
  }),

  on(StationsActions.setStationDetailsTargetId, setField('stationDetailsTargetId')),
  on(StationsActions.setViewedStationCard, setField('viewedStationCard')),
  on(StationsActions.setStationTypesIds, setField('stationTypesIds')),
  on(StationsActions.setNotActiveMarkers, setField('isNotActiveMarkers')),
  on(StationsActions.setFilterModalVisible, setField('isFilterModalVisible')),
  on(StationsActions.setRecyclingModalVisible, setField('isRecyclingModalVisible')),
  on(StationsActions.setRecyclingBagChangeModalVisible, setField('isRecyclingBagChangeModalVisible')),
  // That sheet belongs to no screen, and would cover the one that a link opens.
  on(AppActions.deepLinkRedirect, setFields({ isRecyclingBagChangeModalVisible: false })),
  on(StationsActions.setExceedGroupAmountModelVisible, setField('isExceedGroupAmountModelVisible')),
  on(StationsActions.setUpdatePositionOnMap, setField('isUpdatePositionOnMap')),
  on(StationsActions.setIsMyStationsExpanded, (state, { isExpanded }) => {
    state.isMyStationsExpanded = isExpanded;
  }),

  on(StationsActions.addStationManually, (state, { data }) => {
    state.stationsNear.push(data);
  }),
  on(StationsActions.setStations, setFieldToData('data')),
  on(StationsActions.setMapLocation, (state, { location }) => {
    Object.assign(state.mapLocation, location);
  }),
  on(StationsActions.setStationsLastUpdate, (state) => {
    state.stationsLastUpdate = Date.now();
    state.coordsNearUpdate = null;
  }),
  on(UserActions.logout, () => initialState),
);
