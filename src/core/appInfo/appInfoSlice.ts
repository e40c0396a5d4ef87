import type { Reducer } from '@reduxjs/toolkit';
import { actionSet } from '../store/actionSet';
import type { FetchResult } from '../store/fetchState';
import { request } from '../store/requestActions';
import { on, setField, setFields, sliceReducer } from '../store/sliceReducer';
import type { AppInfoRecord, CountryListEntry, MarketParams, PlatformVersions, Rates } from './AppInfoRecord';

const initialState = {
  appInfo: { accessLevels: {}, params: {} } as AppInfoRecord,
  exchangeRates: {} as Rates | undefined,
  appInfoInProgress: false,
  etag: null as string | null,
  /** The soft updates that the user has declined in this run. */
  softVersion: { android: null, ios: null } as PlatformVersions,
  globalCountryList: [] as CountryListEntry[] | undefined,
};

export type AppInfoState = typeof initialState & { pointsRates?: Rates };

export const { actions: AppInfoActions, types: AppInfoTypes } = actionSet('AppInfo/', {
  setAppInfo: (data: AppInfoRecord, etag: string | null) => ({ data, etag }),
  setAppInfoInProgress: (value: boolean) => ({ value }),
  setParams: (params: MarketParams) => ({ params }),
  ...request('getApplicationInfo')<Record<string, unknown> | undefined, FetchResult<AppInfoRecord>>(),
  setSoftVersion: (value: Partial<PlatformVersions>) => ({ value }),
  ...request('getAppCountries')<Record<string, unknown> | undefined, FetchResult<CountryListEntry[] | undefined>>(),
  cleanAppInfo: () => ({}),
});

export const appInfoReducer: Reducer<AppInfoState> = sliceReducer<AppInfoState>(
  initialState,
  on(AppInfoActions.setAppInfo, (state, { data, etag }) => {
    state.appInfo = data;
    state.exchangeRates = data.exchangeRates;
    state.pointsRates = data.pointsRates;
    state.etag = etag;
  }),
  on(AppInfoActions.setAppInfoInProgress, setField('appInfoInProgress')),
  on(AppInfoActions.setParams, ({ appInfo }, { params }) => {
    appInfo.params = params;
    appInfo.accessLevels = params.accessLevels;
    appInfo.allowedLanguages = params.allowedLanguages;
    appInfo.allowedPhoneCountryCodes = params.allowedPhoneCountryCodes;
    appInfo.defaultLanguage = params.defaultLanguage;
  }),
  on(AppInfoActions.getApplicationInfo, setFields({ appInfoInProgress: true })),
  on(AppInfoActions.getApplicationInfoSuccess, (state, { data }) => {
    state.appInfoInProgress = false;
    if (data.isChanged) {
      state.appInfo = data.data;
      state.etag = data.etag ?? null;
    }
  }),
  on(
    [AppInfoActions.getApplicationInfoFail, AppInfoActions.getApplicationInfoError],
    setFields({ appInfoInProgress: false }),
  ),
  on(AppInfoActions.setSoftVersion, (state, { value }) => {
    Object.assign(state.softVersion, value);
  }),
  on(AppInfoActions.getAppCountriesSuccess, (state, { data }) => {
    state.globalCountryList = data.data;
  }),
  on(AppInfoActions.cleanAppInfo, (state) => {
    state.appInfo = initialState.appInfo;
    state.etag = null;
  }),
);
