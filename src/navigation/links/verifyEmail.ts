import { call, put, select, take } from 'typed-redux-saga';
import { createRefusalNotice } from '#/api/rest/tellRefusal';
import { AppNotificationActions, FAILED_LINK } from '#/core/appNotification/appNotificationSlice';
import { EMAIL_VERIFY_SCREENS_MODES } from '#/core/constants';
import { navigateByName } from '#/core/navigation/navigationService';
import { APP } from '#/core/routes';
import { isEmailVerified, selectEmail, selectEmailVerifiedMode } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import messages, { formatMessage } from '#/i18n/messages';
import { createStillHereWorkflow } from './createStillHereWorkflow';

const returns: Record<string, string | undefined> = EMAIL_VERIFY_SCREENS_MODES;

function* tellVerified(title?: string) {
  const message = formatMessage(messages.app.verifyEmail.emailVerified);
  yield* put(AppNotificationActions.addNotification({ title, message, icon: 'check-circle' }));
}

/** Confirms the user's address, and returns to the screen that had asked for it. */
export function* verifyEmail(code: string) {
  // The link may be from a mail to somebody else who uses this phone.
  if (yield* select(isEmailVerified())) return yield* call(tellVerified, yield* select(selectEmail()));
  const isUserStillThere = createStillHereWorkflow();
  const refusal = createRefusalNotice(FAILED_LINK);
  yield* put(UserActions.verifyEmail({ code }, undefined, refusal.reject));
  const outcome = yield* take([UserActions.verifyEmailSuccess.type, UserActions.verifyEmailError.type]);
  if (outcome.type === UserActions.verifyEmailError.type) return yield* refusal.tell();
  yield* call(tellVerified);
  if (yield* isUserStillThere()) navigateByName(returns[(yield* select(selectEmailVerifiedMode())) ?? ''] ?? APP);
}
