import type { Reducer } from '@reduxjs/toolkit';
import type { MlReview } from '#/api/records/mlReview';
import type { Station, StationDocument } from '#/api/records/station';
import type { RegisterStationInfo } from '#/api/records/stationKind';
import type { StationType } from '#/api/records/stationType';
import type { RECYCLE_RECEIPT_TYPE } from '#/core/constants';
import { actionSet } from '#/core/store/actionSet';
import type { MapPoint } from '#/platform/map/types';
import {
  fetchError,
  fetchFail,
  fetchStart,
  fetchSteps,
  fetchSuccess,
  unfetched,
  type FetchResult,
} from '#/core/store/fetchState';
import { change, changeAction, outcomes, request, requestAction, requestOnce } from '#/core/store/requestActions';
import { on, onRequest, setFields, setFieldToData, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';
import type { Base64Photo } from '#/api/rest/sendForm';

/** The photo is a file; the other fields go along as they are. */
export type NewStation = { img?: { uri?: string }; [field: string]: unknown };

/** A station as its form edits it. */
export type StationEdit = Pick<
  Station,
  'id' | 'name' | 'address' | 'source' | 'type_id' | 'kind_of_recycling' | 'registerStationInfo_id'
> & {
  /** Only a new photo has its Base64 text. */
  image: { uri?: string; base64?: string };
  coords: Pick<Station, 'latitude' | 'longitude'>;
};

/** What the classifier makes of a photo of bins. */
export type BinVerdict = {
  material_types: Pick<StationType, 'name' | 'id' | 'image' | 'import_name'>[];
  station_status: 'APPROVE' | 'REJECTED';
};

type ReportPhoto = { uri?: string; base64?: string };
type StationSite = { registerStationInfo_id: string; coords: { lat: number; lng: number } };
type Statistics = Record<string, unknown>;
type ReceiptKind = keyof typeof RECYCLE_RECEIPT_TYPE;

export const initialState = {
  ...unfetched([] as unknown),
  stationFormMode: 'create',
  /** The station that is being registered or edited, as far as the user has come. */
  tempStation: {} as Partial<StationEdit>,
  reportStationImage: {} as ReportPhoto,
  /** What that photo is about. */
  reportedStationId: undefined as string | undefined,
  stationStatistics: {} as Statistics,
  stationsStatus: {} as Partial<FetchResult<unknown>>,
  aiBasedStationIdentification: {} as unknown,
  aiBasedMaterialDetected: false,
  /** How far a drop-off's receipt has come: up to 99, then 0. */
  receiptLoadingState: null as number | null,
  // Whether these overlays may show by themselves
  unControlAvailabilityTreasure: true,
  unControlAvailabilityChallenges: true,
  /** The kind of the receipt's overlay that was closed last. */
  receiptCloseState: '' as ReceiptKind | '',
};

export type StationState = typeof initialState & { stationsInfo?: RegisterStationInfo[] };

export const { actions: StationActions, types: StationTypes } = actionSet('Station/', {
  ...requestOnce('createStation')<NewStation, { data: StationDocument }>(),
  ...change('updateStation')<{ stationId: string; [field: string]: unknown }, FetchResult<StationDocument>>(),
  ...change('deleteStation')<{ id: string }, FetchResult<Partial<StationDocument>>>(),
  ...outcomes('updateImageStation')<StationDocument>(),
  updateImageStation: changeAction<{ stationId: string } & Base64Photo, StationDocument>(),
  ...request('getStationStatistics')<{ id: string }, FetchResult<Statistics>>(),
  ...request('getStationsInfo')<object | undefined, { data: RegisterStationInfo[] }>(),
  ...request('getStationsStatus')<StationSite, FetchResult<unknown>>(),
  /** Whether the user may register one more station; if not, an alert has said why. */
  checkStationAllowance: requestAction<{ type: 'review' | 'public' | 'private' }, boolean>(),
  classifyStationPhoto: requestAction<{ base64: string }, Partial<MlReview>>(),
  clearAiBasedMaterialDetected: () => ({}),
  ...request('getAiBasedStationIdentification')<{ img: { uri: string }; stationTypeId: string }, BinVerdict | void>(),

  saveStateCreateStation: (data: Record<string, unknown>) => ({ data }),
  resetStateCreateStation: () => ({}),
  editStationSaveTemp: (data: { temp: StationEdit; coordsUser?: MapPoint }) => ({ data }),
  openReport: (stationId: string | undefined) => ({ stationId }),
  saveReportStationImage: (data: ReportPhoto) => ({ data }),
  resetStationError: () => ({}),

  setReceiptDataLoading: (data: number) => ({ data }),
  setReceiptActionClose: (data: ReceiptKind) => ({ data }),
  resetAllUnControlAvailability: (data: boolean) => ({ data }),
  setUnControlAvailabilityTreasure: (data: boolean) => ({ data }),
  setUnControlAvailabilityChallenges: (data: boolean) => ({ data }),
});

const failures = { fail: fetchFail, error: fetchError };

export const stationReducer: Reducer<StationState> = sliceReducer<StationState>(
  initialState,
  onRequest(StationActions, ['createStation', 'deleteStation', 'updateImageStation'], fetchSteps),
  on(StationActions.updateStationSuccess, fetchSuccess),
  onRequest(StationActions, ['getStationStatistics', 'getStationsInfo', 'getStationsStatus'], {
    start: fetchStart,
    ...failures,
  }),
  onRequest(StationActions, 'getAiBasedStationIdentification', failures),
  on(StationActions.getStationStatisticsSuccess, (state, { data }) => {
    state.inProgress = false;
    state.stationStatistics = data.data;
  }),
  on(StationActions.getStationsInfoSuccess, (state, { data }) => {
    state.inProgress = false;
    state.stationsInfo = data.data;
  }),
  on(StationActions.getStationsStatusSuccess, (state, { data }) => {
    state.inProgress = false;
    state.stationsStatus = data;
  }),
  on(
    [StationActions.getAiBasedStationIdentification, StationActions.clearAiBasedMaterialDetected],
    setFields({ aiBasedMaterialDetected: false }),
  ),
  on(StationActions.getAiBasedStationIdentificationSuccess, (state, { data }) => {
    state.aiBasedStationIdentification = data;
    state.aiBasedMaterialDetected = true;
  }),

  on(StationActions.saveStateCreateStation, (state, { data }) => {
    Object.assign(state.tempStation, data);
  }),
  on(StationActions.resetStateCreateStation, setFields({ tempStation: {} })),
  on(StationActions.openReport, (state, { stationId }) => {
    // An earlier report, left with its photo, was about other bins.
    if (stationId !== state.reportedStationId) state.reportStationImage = {};
    state.reportedStationId = stationId;
  }),
  on(StationActions.saveReportStationImage, setFieldToData('reportStationImage')),
  on(StationActions.resetStationError, setFields({ error: '' })),

  on(StationActions.setReceiptDataLoading, setFieldToData('receiptLoadingState')),
  on(StationActions.setReceiptActionClose, setFieldToData('receiptCloseState')),
  on(StationActions.resetAllUnControlAvailability, (state, { data }) => {
    state.unControlAvailabilityTreasure = state.unControlAvailabilityChallenges = data;
  }),
  on(StationActions.setUnControlAvailabilityTreasure, setFieldToData('unControlAvailabilityTreasure')),
  on(StationActions.setUnControlAvailabilityChallenges, setFieldToData('unControlAvailabilityChallenges')),
  on(UserActions.logout, () => initialState),
);
