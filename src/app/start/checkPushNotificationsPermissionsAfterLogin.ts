import { call } from 'typed-redux-saga';
import { updatePreferences } from '#/api/rest/endpoints';
import { handleError } from '#/api/rest/handleError';
import { request } from '#/api/rest/request';
import type { User } from '#/core/user/User';
import { UserActions } from '#/core/user/userSlice';
import { deviceInfo } from '#/services/deviceInfo';
import { getPushNotificationAccess } from '#/services/permissions/pushAccess';

/** Tells the service where this phone takes the push messages of a user who wants them. */
export function* checkPushNotificationsPermissionsAfterLogin({ preferences }: Pick<User, 'preferences'>) {
  if (!preferences?.enabledPushNotifications || deviceInfo.isEmulator) return;
  try {
    const { token } = yield* getPushNotificationAccess();
    yield* request(updatePreferences, {
      push_notification_token: token,
      enable_push: preferences.enabledPushNotifications,
      enable_email: preferences.enabledEmailNotifications,
      hideGetStarted: preferences.hideGetStarted,
    });
  } catch (err) {
    yield* call(handleError, {
      err,
      failAction: UserActions.loginFail,
      errorAction: UserActions.loginError,
      extraInfo: { module: 'checkPushNotificationsPermissionsAfterLogin' },
    });
  }
}
