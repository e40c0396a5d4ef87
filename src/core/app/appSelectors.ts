import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { AppConfig } from '../config/AppConfig';
import { APP_CHANNEL_RELEASE, APP_CHANNEL_STAGING } from '../limits';
import { createPropertySelectorCreator } from '../store/propertySelector';
import { shared } from '../store/shared';
import { appState } from './appSlice';

export const selectRoot = () => (state: RootState) => state.app;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const selectAppState = createPropertySelector('state');
export const selectPrevAppState = createPropertySelector('prevState');
export const selectLastReturn = createPropertySelector('lastReturn');
export const selectIsAppReady = createPropertySelector('isAppReady');
export const selectIsAppStateLoaded = createPropertySelector('isAppStateLoaded');
export const selectShowAppUpdatePopup = createPropertySelector('showAppUpdatePopup');
export const selectShowSoftUpdatePopup = createPropertySelector('showSoftUpdatePopup');
export const selectShowCheckNetworkPopup = createPropertySelector('showCheckNetworkPopup');
export const selectShowMaintenancePopup = createPropertySelector('showMaintenancePopup');
export const selectShowTokenExpiredPopup = createPropertySelector('showTokenExpiredPopup');
export const selectShowUserBlockedPopup = createPropertySelector('showUserBlockedPopup');
export const selectShowSocialEmptyEmailPopup = createPropertySelector('showSocialEmptyEmailPopup');
export const selectIsOnline = createPropertySelector('isOnline');
export const selectNetworkDetails = createPropertySelector('networkDetails');
export const selectDeepLinkUrl = createPropertySelector('deepLinkRedirect');
export const selectIsAuthSuccess = createPropertySelector('authHeaderSet');
export const selectScansLimitReached = createPropertySelector('scansLimitReached');
export const selectDeepLinkReferralCode = createPropertySelector('deepLinkReferralCode');
export const selectIsAppServerDisabled = createPropertySelector('isAppServerDisabled');
export const selectIsAppRateModalVisible = createPropertySelector('appRateModalVisible');
export const selectReferralData = createPropertySelector('referralData');
export const selectInProgressCheckNews = createPropertySelector('inProgressCheckNews');
export const selectShouldDisposeBottomSheetRefs = createPropertySelector('shouldDisposeBottomSheetRefs');

const isInState = (name: (typeof appState)[keyof typeof appState]) =>
  shared(() => createSelector([selectAppState()], (state) => state === name));

export const isActive = isInState(appState.ACTIVE);
export const isBackground = isInState(appState.BACKGROUND);
export const isInactive = isInState(appState.INACTIVE);

export const isStaging = () => () => AppConfig.APP_CHANNEL === APP_CHANNEL_STAGING;
export const isRelease = () => () => AppConfig.APP_CHANNEL === APP_CHANNEL_RELEASE;

export const isDevMode = process.env.NODE_ENV === 'development';
