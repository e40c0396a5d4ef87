import type { Reducer } from '@reduxjs/toolkit';
import type { HandleErrorOptions } from '#/api/rest/handleError';
import type { KeptAnswer } from '#/app/start/refetch';
import { appState as platformState } from '#/platform/appState';
import type { AppStateName } from '#/platform/appState/types';
import type { NetworkState } from '#/platform/network/types';
import { actionSet } from '../store/actionSet';
import { on, setField, setFields, setFieldToData, sliceReducer } from '../store/sliceReducer';
import { serviceTime } from '../time/serviceClock';
import { TokenActions } from '../token/tokenSlice';
import { interactiveSignIns, UserActions } from '../user/userSlice';

export const appState = { ACTIVE: 'active', BACKGROUND: 'background', INACTIVE: 'inactive' } as const;

type NetworkDetails = Partial<Omit<NetworkState, 'details'>> & Record<string, unknown>;

const defaults = {
  /** The start sequence has ended and screens may show. */
  isAppReady: false,
  isAppStateLoaded: false,
  state: platformState.current,
  prevState: platformState.current,
  /** When the user last came back to the app, in the service's time. */
  lastReturn: null as number | null,
  showAppUpdatePopup: false,
  showSoftUpdatePopup: false,
  showCheckNetworkPopup: false,
  showTokenExpiredPopup: false,
  showMaintenancePopup: false,
  showUserBlockedPopup: false,
  showSocialEmptyEmailPopup: false,
  networkDetails: {} as NetworkDetails,
  networkType: 'none',
  isOnline: false,
  /** The server is switched off for the user's country. */
  isAppServerDisabled: false,
  /** The link that waits to be handled. */
  deepLinkRedirect: null as string | null,
  deepLinkReferralCode: null as string | null,
  /** Sent with the next registration. */
  referralData: null as unknown,
  inProgressCheckNews: false,
  scansLimitReached: false,
  /** The user's token is in place, so that requests can go. */
  authHeaderSet: false,
  /** Asks the open bottom sheet to close; the sheet lowers the flag again. */
  shouldDisposeBottomSheetRefs: false,
};

export type AppStatusState = typeof defaults & { appRateModalVisible?: boolean };

export const getInitialState = (overrides?: Partial<AppStatusState>): AppStatusState => ({ ...defaults, ...overrides });

const signal = () => ({});
const flag = (value: boolean) => ({ value });

export const { actions: AppActions, types: AppTypes } = actionSet('App/', {
  setAppReady: signal,
  setAppStateLoaded: signal,
  setAppState: (value: AppStateName) => ({ value }),
  setStatusUpdatePopup: flag,
  setShowSoftUpdatePopup: flag,
  setStatusCheckNetworkPopup: flag,
  setStatusMaintenancePopup: flag,
  setStatusTokenExpiredPopup: flag,
  setStatusUserBlockedPopup: flag,
  setStatusSocialEmptyEmailPopup: flag,
  setNetworkStatus: (value: NetworkState) => ({ value }),
  setIsOnline: (value: Pick<NetworkState, 'networkType'>) => ({ value }),
  setIsOffline: signal,
  setInProgressCheckNews: flag,
  deepLinkRedirect: (url: string, params?: Record<string, unknown>) => ({ url, params }),
  resetDeepLinkRedirect: signal,
  setScansLimitReached: flag,
  setDeepLinkReferralCode: (value: string | null) => ({ value }),
  setReferralData: (data: unknown) => ({ data }),
  setIsAppServerDisabled: flag,
  setIsAppRateModalVisible: flag,
  disposeBottomSheetRefs: flag,

  /** What lies over all screens and is saved may be the cause, and would break the next start too. */
  drawingFailed: signal,

  // The slice ignores these: each starts a workflow.
  stateIsActive: signal,
  stateIsInactive: signal,
  stateIsBackground: signal,
  notificationOpenHandler: (notification: unknown) => ({ notification }),
  getAppInfo: (value: { forceUpdate: boolean }) => ({ value }),
  /** Fetches anew what these endpoints bring. A request that changes it has ended, whatever its outcome. */
  refetch: (names: readonly KeptAnswer[]) => ({ names }),
  /** What has been fetched is out of date: all of it, or what these requests have brought. */
  dataHaveAged: (requests?: string[]) => ({ requests }),
  /** The app is about to repeat a request by itself, and the user is to hear of no failure. */
  silenceNextFailure: (request: string) => ({ request }),
  requestHandleError: (options: HandleErrorOptions) => ({ options }),
  handleNavigation: (data: { route: string; value?: string; action?: string }) => ({ data }),
  getSingleNotification: (newsId: string) => ({ data: newsId }),
  getLatestNewsForRedDot: signal,
});

export const appReducer: Reducer<AppStatusState> = sliceReducer(
  getInitialState(),
  on(AppActions.setStatusUpdatePopup, setField('showAppUpdatePopup')),
  on(AppActions.setShowSoftUpdatePopup, setField('showSoftUpdatePopup')),
  on(AppActions.setStatusCheckNetworkPopup, setField('showCheckNetworkPopup')),
  on(AppActions.setStatusMaintenancePopup, setField('showMaintenancePopup')),
  on(AppActions.setStatusTokenExpiredPopup, setField('showTokenExpiredPopup')),
  on(AppActions.setStatusUserBlockedPopup, setField('showUserBlockedPopup')),
  on(AppActions.setStatusSocialEmptyEmailPopup, setField('showSocialEmptyEmailPopup')),
  on(AppActions.setInProgressCheckNews, setField('inProgressCheckNews')),
  on(AppActions.setScansLimitReached, setField('scansLimitReached')),
  on(AppActions.setDeepLinkReferralCode, setField('deepLinkReferralCode')),
  // A friend's code is for one new account, and not for the next user's.
  on(interactiveSignIns, setFields({ deepLinkReferralCode: null })),
  on(AppActions.setIsAppServerDisabled, setField('isAppServerDisabled')),
  on(AppActions.setIsAppRateModalVisible, setField('appRateModalVisible')),
  on(AppActions.disposeBottomSheetRefs, setField('shouldDisposeBottomSheetRefs')),
  on(AppActions.setAppReady, setFields({ isAppReady: true })),
  on(AppActions.setAppStateLoaded, setFields({ isAppStateLoaded: true })),
  on(AppActions.setAppState, (state, { value }) => {
    if (state.state === appState.BACKGROUND) state.lastReturn = serviceTime();
    state.prevState = state.state;
    state.state = value;
  }),
  on(AppActions.setNetworkStatus, (state, { value: { details, ...status } }) => {
    state.networkType = status.networkType;
    state.networkDetails = { ...details, ...status };
  }),
  on(AppActions.setIsOnline, (state, { value }) => {
    state.isOnline = true;
    state.networkType = value.networkType;
  }),
  on(AppActions.setIsOffline, setFields({ isOnline: false })),
  on(AppActions.deepLinkRedirect, (state, { url }) => {
    state.deepLinkRedirect = url;
  }),
  on(AppActions.resetDeepLinkRedirect, setFields({ deepLinkRedirect: null })),
  on(AppActions.setReferralData, setFieldToData('referralData')),
  on(TokenActions.setAuthTokenSuccess, setFields({ authHeaderSet: true })),
  on([UserActions.logout, TokenActions.removeAuthToken], setFields({ authHeaderSet: false })),
);
