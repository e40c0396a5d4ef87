import { put } from 'typed-redux-saga';
import { logout } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { getOfflineQueue } from '#/api/rest/offlineQueue';
import { AppActions } from '#/core/app/appSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { privateRecyclingBag } from '#/core/appSettings/privateRecyclingBag';
import { AppConfig } from '#/core/config/AppConfig';
import { reset } from '#/core/navigation/navigationService';
import { AUTH } from '#/core/routes';
import { UserActions } from '#/core/user/userSlice';
import { every } from '#/core/workflow/watch';
import { deviceStore } from '#/platform/keyValueStore';
import { IntercomService } from '#/services/chat/IntercomService';

const LATEST_RECIPIENTS = `${AppConfig.name}/latestRecipients`;

export const logoutSaga = endpointSagaCreator({
  endpoint: logout,
  success: UserActions.logoutSuccess,
  fail: UserActions.logoutFail,
  error: UserActions.logoutError,
});

/** Clears what the phone still keeps for the user. The slices and the token go by themselves. */
export function* onLogout() {
  getOfflineQueue().clear();
  deviceStore.set(LATEST_RECIPIENTS, JSON.stringify(null));
  yield* put(AppSettingsActions.resetLastDatePhoneVerifySeen());
  yield* put(AppActions.setScansLimitReached(false));
  yield* put(AppSettingsActions.setSelectedRecyclingBag(privateRecyclingBag()));
  IntercomService.logout();
  // The screens go too, with all that they hold of the user.
  reset(AUTH);
}

export const logoutWatchers = () => [every(UserActions.logout, logoutSaga), every(UserActions.logout, onLogout)];
