import type { Reducer } from '@reduxjs/toolkit';
import type { PredictResult } from '#/api/proto/tobrin/mlmixer/v1/mlmixer';
import type { RecycledScan } from '#/api/records/recycledScan';
import type { ScanRecord } from '#/api/records/scan';
import type { Station } from '#/api/records/station';
import { AppActions } from '#/core/app/appSlice';
import { actionSet } from '#/core/store/actionSet';
import { errorText, type FetchResult } from '#/core/store/fetchState';
import { change, changeAction, outcomes, request, requestAction, requestOnce } from '#/core/store/requestActions';
import { type CaseReducers, on, setField, setFields, setFieldToData, sliceReducer } from '#/core/store/sliceReducer';
import { StoreEntity, type EntityState } from '#/core/store/StoreEntity';
import { UserActions } from '#/core/user/userSlice';
import type { ImageEdit } from '#/platform/imageTools/types';
import type { ConfirmScanResult, DropOffRequest } from './dropOff';
import type { ScanAnswer, ScanLocation, ScanRequest } from './scanRequest';

const bag = new StoreEntity({
  entityName: 'recyclingBag',
  entityInitialValue: [] as ScanRecord[],
  actionsPrefix: 'Scanner2/',
  withEtag: true,
});

type RequestState<Name extends string> = Record<`${Name}InProgress`, boolean> &
  Record<`${Name}Error` | `${Name}ErrorExtraInfo`, unknown>;

const idle = <const Name extends string>(name: Name) =>
  ({ [`${name}InProgress`]: false, [`${name}Error`]: null, [`${name}ErrorExtraInfo`]: null }) as RequestState<Name>;

/** What a drop-off leaves for the reports that follow it. */
type RecycleAnalyticsInfo = {
  distance: number;
  finalLocation: ScanLocation;
  station: Station;
  supportedMaterialScans: ScanRecord[];
  /** The station as the service's answer knows it. */
  recycleStationExtraInfo: Partial<Station>;
};

/** One without an answer, and what will have come of it if it is done. */
type LostDropOff = { key: string; report: RecycleAnalyticsInfo; result: ConfirmScanResult };

type DeletedScan = { scanId: string; points: number };

/** A file's address, and how the picture becomes a square. */
type PhotoToScan = { image: string; imageMode?: ImageEdit['resizeMode'] };

type DemoCode = { code: string; codeType: string; deviceUID: string };
type DemoPackage = { code?: string; code_type?: string };

const requests = {
  ...(bag.initialState as EntityState<'recyclingBag', ScanRecord[]>),
  ...idle('scan'),
  ...idle('deleteScan'),
  ...idle('confirmScan'),
  ...idle('confirmDemoScan'),
  ...idle('uploadImageGrpc'),
};

/** A restart ends all requests, and the bag is fetched anew. */
export const UNSAVED_FIELDS = Object.keys(requests);

export const initialState = {
  ...requests,

  /** Belongs to the scanner's present status: what was scanned, or what went wrong. */
  goToData: null as object | null,
  /** The package whose card is open outside the scanner. */
  scanDetails: null as ScanRecord | null,
  scanSound: false,
  isVisibleLocationAccessPopup: false,
  isBrandsRequest: false,
  isTriggerChallengeModalVisible: false,
  triggerChallengeId: null as string | null,
  tutorialConfirmScanGuiSeen: false,
  isDemoScanFinished: false,

  isFeedbackModalVisible: false,
  predictionImageId: null as string | null,
  predictionResult: null as PredictResult[] | null,

  storedLocation: null as ScanLocation | null,
  locationUpdateTime: 0,
  scanRequestStartTime: undefined as number | undefined,

  // The last drop-off
  distanceToRecycleScanStation: 0,
  finalUserRecycleLocation: null as ScanLocation | null,
  recycleStationInfo: null as Station | null,
  supportedMaterialScans: null as ScanRecord[] | null,
  recycleStationExtraInfo: null as Partial<Station> | null,
  recycleReceiptId: null as ConfirmScanResult['receiptId'] | null,
};

export type ScannerState = typeof initialState;

const flag = (value: boolean) => ({ value });
const failure = (error?: unknown, data?: unknown, extraInfo?: unknown) => ({ error, data, extraInfo });

export const { actions: ScannerActions2, types: ScannerTypes2 } = actionSet('Scanner2/', {
  ...bag.actionDefinitions,
  /** Fetches the bag behind the scenes: it isn't shown as loading. */
  refreshRecyclingBag: (data?: undefined) => ({ data }),

  ...outcomes('scan')<ScanRecord[] | void>(),
  scan: changeAction<ScanRequest, ScanAnswer>(),
  scanFail: failure,
  ...change('deleteScan')<DeletedScan, DeletedScan>(),
  deleteScanFail: failure,
  ...requestOnce('confirmScan')<DropOffRequest, ConfirmScanResult>(),
  confirmScanFail: failure,
  followDropOff: (data: LostDropOff) => ({ data }),
  ...outcomes('uploadImageGrpc')<void>(),
  uploadImageGrpc: requestAction<PhotoToScan, ScanAnswer>(),
  uploadImageGrpcFail: failure,
  sendRecycleEvents: (data?: unknown) => ({ data }),

  ...request('demoScan')<DemoCode, FetchResult<ScanRecord>>(),
  ...outcomes('confirmDemoScan')<void>(),
  confirmDemoScan: changeAction<DemoPackage | undefined, RecycledScan | undefined>(),
  confirmDemoScanFail: failure,

  /** Fetches all that the scanner's page needs. */
  initScannerPage: (data?: unknown) => ({ data }),

  setGoToData: (value: object | null) => ({ value }),
  setScanDetails: (data: ScanRecord | null) => ({ data }),
  setScanSound: flag,
  setIsVisibleLocationAccessPopup: flag,
  setIsBrandsRequest: flag,
  setIsTriggerChallengeModalVisible: flag,
  setTriggerChallengeId: (value: string | null) => ({ value }),
  setTutorialConfirmScanGuiSeen: flag,
  setIsDemoScanFinished: flag,
  setIsFeedbackModalVisible: flag,
  setPredictionImageId: (data: { imageId: string | null; result: PredictResult[] | null }) => ({ data }),
  setStoredLocation: (data: ScanLocation | null) => ({ data }),
  setLocationUpdateTime: (data: number) => ({ data }),
  setScanRequestStart: (value: number) => ({ value }),
  setRecycleAnalyticsInfo: (data: RecycleAnalyticsInfo) => ({ data }),
});

type RequestName = 'scan' | 'deleteScan' | 'confirmScan' | 'confirmDemoScan' | 'uploadImageGrpc';

/** How a request begins and fails; what a success does is its own matter. */
const requestSteps = (name: RequestName): CaseReducers<ScannerState> => ({
  [ScannerActions2[name].type]: (state) => {
    Object.assign(state, idle(name), { [`${name}InProgress`]: true });
  },
  ...on([ScannerActions2[`${name}Fail`], ScannerActions2[`${name}Error`]], (state, action) => {
    const { error, extraInfo = null } = action as Partial<ReturnType<typeof failure>>;
    Object.assign(state, idle(name), { [`${name}Error`]: error, [`${name}ErrorExtraInfo`]: extraInfo });
  }),
});

function withoutPackages(packages: ScanRecord[], gone: ScanRecord[]) {
  const ids = new Set(gone.map(({ id }) => id));
  return packages.filter(({ id }) => !ids.has(id));
}

/** Without its etag: when another phone undoes the change, the last answer's bag is news again. */
function changeBag(state: ScannerState, packages: ScanRecord[]) {
  state.recyclingBag = packages;
  state.recyclingBagEtag = null;
}

export const scannerReducer: Reducer<ScannerState> = sliceReducer(
  initialState,
  bag.actions as unknown as CaseReducers<ScannerState>,
  requestSteps('scan'),
  requestSteps('deleteScan'),
  requestSteps('confirmScan'),
  requestSteps('confirmDemoScan'),
  requestSteps('uploadImageGrpc'),

  on(ScannerActions2.scanSuccess, (state, { data }) => {
    state.scanInProgress = false;
    // A bag that was fetched meanwhile may hold the new packages already.
    if (data) changeBag(state, [...[...data].reverse(), ...withoutPackages(state.recyclingBag, data)]);
  }),
  on(ScannerActions2.deleteScanSuccess, (state, { data }) => {
    state.deleteScanInProgress = false;
    changeBag(
      state,
      state.recyclingBag.filter(({ id }) => id !== data.scanId),
    );
  }),
  on(ScannerActions2.confirmScanSuccess, (state, { data }) => {
    state.confirmScanInProgress = false;
    changeBag(state, withoutPackages(state.recyclingBag, data.supportedMaterialScans));
    state.recycleReceiptId = data.receiptId;
  }),
  on(ScannerActions2.confirmDemoScanSuccess, setFields({ confirmDemoScanInProgress: false })),
  on(ScannerActions2.uploadImageGrpcSuccess, setFields({ uploadImageGrpcInProgress: false })),
  on(ScannerActions2.uploadImageGrpcError, (state, { error }) => {
    state.uploadImageGrpcInProgress = false;
    state.uploadImageGrpcError = errorText(error);
  }),

  on(ScannerActions2.setGoToData, setField('goToData')),
  on(ScannerActions2.setScanSound, setField('scanSound')),
  on(ScannerActions2.setIsVisibleLocationAccessPopup, setField('isVisibleLocationAccessPopup')),
  on(ScannerActions2.setIsBrandsRequest, setField('isBrandsRequest')),
  on(ScannerActions2.setIsTriggerChallengeModalVisible, setField('isTriggerChallengeModalVisible')),
  on(ScannerActions2.setTriggerChallengeId, setField('triggerChallengeId')),
  on(ScannerActions2.setTutorialConfirmScanGuiSeen, setField('tutorialConfirmScanGuiSeen')),
  on(ScannerActions2.setIsDemoScanFinished, setField('isDemoScanFinished')),
  on(ScannerActions2.setScanRequestStart, setField('scanRequestStartTime')),
  on(ScannerActions2.setScanDetails, setFieldToData('scanDetails')),
  // The card belongs to no screen, and would cover the one that a link opens.
  on([AppActions.deepLinkRedirect, AppActions.drawingFailed], setFields({ scanDetails: null })),
  on(ScannerActions2.setStoredLocation, setFieldToData('storedLocation')),
  on(ScannerActions2.setLocationUpdateTime, setFieldToData('locationUpdateTime')),

  on(ScannerActions2.setIsFeedbackModalVisible, (state, { value }) => {
    state.isFeedbackModalVisible = value;
    if (!value) Object.assign(state, { predictionImageId: null, predictionResult: null });
  }),
  on(ScannerActions2.setPredictionImageId, (state, { data }) => {
    state.predictionImageId = data.imageId;
    state.predictionResult = data.result;
  }),
  on(ScannerActions2.setRecycleAnalyticsInfo, (state, { data }) => {
    state.distanceToRecycleScanStation = data.distance;
    state.finalUserRecycleLocation = data.finalLocation;
    state.recycleStationInfo = data.station;
    state.supportedMaterialScans = data.supportedMaterialScans;
    state.recycleStationExtraInfo = data.recycleStationExtraInfo;
  }),
  on(UserActions.logout, () => initialState),
);
