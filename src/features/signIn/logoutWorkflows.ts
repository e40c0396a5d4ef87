import { put } from 'typed-redux-saga';
import { logout } from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { getOfflineQueue } from '#/api/rest/offlineQueue';
import { accessToken } from '#/api/token/accessToken';
import { AppActions } from '#/core/app/appSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { privateRecyclingBag } from '#/core/appSettings/privateRecyclingBag';
import { reset } from '#/core/navigation/navigationService';
import { AUTH } from '#/core/routes';
import { UserActions } from '#/core/user/userSlice';
import { every, outlivingLogout } from '#/core/workflow/watch';
import { forgetLatestRecipients } from '#/features/payments/latestRecipients';
import { closeAlerts } from '#/platform/alert';
import { clearWebCookies } from '#/platform/webView/clearWebCookies';
import { IntercomService } from '#/services/chat/IntercomService';
import { deletePushToken } from '#/services/permissions/pushAccess';

const tellService = requestSaga(UserActions, 'logout', logout);

/** Without a token the service has no session to end. */
export const logoutSaga = (action: ReturnType<typeof UserActions.logout>) =>
  accessToken.value ? tellService(action) : action.resolve?.(undefined);

/** Clears what the phone still keeps for the user. The slices and the token go by themselves. */
export function* onLogout() {
  getOfflineQueue().clear();
  void forgetLatestRecipients();
  void deletePushToken();
  clearWebCookies();
  yield* put(AppSettingsActions.resetLastDatePhoneVerifySeen());
  yield* put(AppActions.setScansLimitReached(false));
  yield* put(AppSettingsActions.setSelectedRecyclingBag(privateRecyclingBag()));
  IntercomService.logout();
  // The screens go too, with all that they hold of the user.
  closeAlerts();
  reset(AUTH);
}

export const logoutWatchers = () => [
  outlivingLogout(every(UserActions.logout, logoutSaga)),
  every(UserActions.logout, onLogout),
];
