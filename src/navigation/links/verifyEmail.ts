import { put, select, take } from 'typed-redux-saga';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { EMAIL_VERIFY_SCREENS_MODES } from '#/core/constants';
import { navigateByName } from '#/core/navigation/navigationService';
import { APP } from '#/core/routes';
import { outcomesOf } from '#/core/store/requestActions';
import { isEmailVerified, selectEmailVerifiedMode } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import messages, { formatMessage } from '#/i18n/messages';
import { noteUser } from './noteUser';

const returns: Record<string, string | undefined> = EMAIL_VERIFY_SCREENS_MODES;

/** Confirms the user's address, and returns to the screen that had asked for it. */
export function* verifyEmail(code: string) {
  if (yield* select(isEmailVerified())) return;
  const isUserStillThere = noteUser();
  yield* put(UserActions.verifyEmail({ code }));
  const outcome = yield* take(Object.values(outcomesOf(UserActions, 'verifyEmail')));
  if (outcome.type !== UserActions.verifyEmailSuccess.type) {
    const { error } = outcome as { error?: unknown };
    if (typeof error === 'string' && error) yield* put(AppNotificationActions.addNotification({ message: error }));
    return;
  }
  const message = formatMessage(messages.app.verifyEmail.emailVerified);
  yield* put(AppNotificationActions.addNotification({ message, icon: 'check-circle' }));
  if (yield* isUserStillThere()) navigateByName(returns[(yield* select(selectEmailVerifiedMode())) ?? ''] ?? APP);
}
