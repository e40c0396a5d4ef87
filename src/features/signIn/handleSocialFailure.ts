import { call, put } from 'typed-redux-saga';
import { handleError, type HandleErrorOptions } from '#/api/rest/handleError';
import { readRefusal } from '#/api/rest/readRefusal';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';

/** These have a popup of their own. */
const IN_POPUPS = ['user_blocked', 'account_deviceuid_blocked', 'social_login_empty_email'];

/** The buttons that begin a social sign-in have no place for a text: what no popup explains comes as a notice. */
export function* handleSocialFailure(options: Omit<HandleErrorOptions, 'reject'>) {
  let refusal: unknown;
  yield* call(handleError, { ...options, reject: (reason: unknown) => (refusal = reason) });
  const { message, code = '' } = readRefusal(refusal);
  if (message && !IN_POPUPS.includes(code)) {
    yield* put(AppNotificationActions.addNotification({ message }));
  }
}
