import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';
import { AppActions } from '#/core/app/appSlice';
import { testIsBackground } from '#/core/app/useAppState';
import { selectShowRateModalAccess } from '#/core/appInfo/accessLevels';
import {
  isFirstRun,
  selectIsRateModalWasShown,
  selectIsReceiptReceived,
  selectOnboardingIOSTrackScreenSeen,
  selectPushNotificationsModalSeen,
} from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { useWhen } from '#/core/components/useWhen';
import { navigate } from '#/core/navigation/navigationService';
import { DASHBOARD, ONBOARDING_TRACK_IOS_14 } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import {
  selectIsNotificationPopupVisibleRecycleReopen,
  selectRecycledTimesBaseOnHistory,
} from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { selectScans } from '#/features/balance/balanceSelectors';
import { appState } from '#/platform/appState';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { isAndroid, isIos, isIOSGt144 } from '#/services/deviceInfo';
import { AppTrackingPermissionsService } from '#/services/permissions/AppTrackingPermissionsService';
import { PermissionStatus } from '#/services/permissions/PermissionStatus';
import { PushNotificationsPermissionsService } from '#/services/permissions/PushNotificationsPermissionsService';

const RECYCLINGS_BEFORE_RATING = 3;

const useHasScanned = () => Number(useSelect(selectScans)) > 0;

/** Opens the rating sheet when it is due. Tells whether there has been a moment at which it was not. */
export function useRatePrompt() {
  const dispatch = useDispatch();
  const hasAccess = useSelect(selectShowRateModalAccess);
  const isFirst = useSelect(isFirstRun);
  const wasShown = useSelect(selectIsRateModalWasShown);
  const hasReceipt = useSelect(selectIsReceiptReceived);
  const recycledTimes = useSelect(selectRecycledTimesBaseOnHistory);
  const isDue = hasAccess && !isFirst && !wasShown && hasReceipt && recycledTimes >= RECYCLINGS_BEFORE_RATING;

  const [isConcluded, setIsConcluded] = useState(false);
  if (!isDue && !isConcluded) setIsConcluded(true);

  useEffect(() => {
    if (!isDue) return;
    dispatch(AppActions.setIsAppRateModalVisible(true));
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.APP_RATING_BOTTOM_SHEET_OPENS, {});
  }, [dispatch, isDue, recycledTimes]);

  return isConcluded;
}

/** Android can't tell a refusal from a question never put, so there the app's own prompt counts. */
export async function getIsNotificationRequestAsked(isPromptSeen: boolean) {
  const status = await PushNotificationsPermissionsService.check();
  return isIos() ? status === PermissionStatus.GRANTED || status === PermissionStatus.BLOCKED : isPromptSeen;
}

/** Whether to offer push notifications: on Android, once, to a user who has scanned and then left the app. */
export function useIsPushPromptDue(isRateCheckDone: boolean) {
  const isSeen = useSelect(selectPushNotificationsModalSeen);
  const hasLeft = useSelect(selectIsNotificationPopupVisibleRecycleReopen);
  const hasScanned = useHasScanned();
  const isDue = isAndroid() && isRateCheckDone && !isSeen && hasScanned && Boolean(hasLeft);

  const [isAsked, setIsAsked] = useState(true);
  useEffect(() => {
    if (isDue) getIsNotificationRequestAsked(isSeen).then(setIsAsked, () => undefined);
  }, [isDue, isSeen]);

  return isDue && !isAsked;
}

/** The system's question about tracking makes the app inactive too, which is no leaving. */
function isTrackingSettled() {
  const { isGranted, isBlocked, isUnavailable } = AppTrackingPermissionsService;
  return isAndroid() || isGranted() || isBlocked() || isUnavailable();
}

/** Once the user has scanned, leaving the app ends the rating sheet's chance and begins the push prompt's. */
export function useSwitchToPushPrompt() {
  const dispatch = useDispatch();
  const hasScanned = useHasScanned();
  const hear = useEffectEvent((state: string) => {
    if (!testIsBackground(state) || !hasScanned || !isTrackingSettled()) return;
    dispatch(UserActions.shouldShowNotificationPopup(true));
    dispatch(AppActions.setIsAppRateModalVisible(false));
    dispatch(AppSettingsActions.setIsRateModalWasShown(true));
  });
  useEffect(() => appState.subscribe((state) => hear(state)), []);
}

/** An iPhone's user who has scanned is asked about tracking, once, and not before they see what a link has opened. */
export function useTrackingPrompt() {
  const dispatch = useDispatch();
  const hasScanned = useHasScanned();
  const isSeen = useSelect(selectOnboardingIOSTrackScreenSeen);
  const isInFront = useIsFocused();
  const [hasBeenInFront, setHasBeenInFront] = useState(isInFront);
  if (isInFront && !hasBeenInFront) setHasBeenInFront(true);

  useWhen(hasBeenInFront, () => {
    if (!isIOSGt144 || !hasScanned || isSeen) return;
    dispatch(AppSettingsActions.setOnboardingIosTrackScreenSeen(true));
    navigate(ONBOARDING_TRACK_IOS_14, { nextNavigate: DASHBOARD });
  });
}
