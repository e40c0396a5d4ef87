import { call, put, race, select, take } from 'typed-redux-saga';
import { lookInTime, requestAndLook } from '#/api/lostAnswers/outcome/look';
import { unsettledRequests } from '#/api/lostAnswers/stages';
import type { RequestData } from '#/api/rest/Api';
import { checkIfUserExistsApi, deleteAccountApi } from '#/api/rest/endpoints';
import { request } from '#/api/rest/request';
import { serving } from '#/api/rest/serving';
import { AppActions } from '#/core/app/appSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { selectEmail } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { every, leading, onceAtStart, outlivingLogout } from '#/core/workflow/watch';

/** Whether the service says that nobody has the user's address any more. */
function* isAccountGone(email: string | undefined) {
  if (!email) return false;
  return yield* lookInTime(function* () {
    return !(yield* request(checkIfUserExistsApi, { email })).result;
  });
}

export const deleteAccount = serving(UserActions, 'deleteAccount', function* (data) {
  const email = yield* select(selectEmail());
  yield* requestAndLook(deleteAccountApi, data as RequestData, function* () {
    return (yield* call(isAccountGone, email)) || undefined;
  });
  yield* put(UserActions.deleteAccountSuccess({ data: true }));
});

export function* cleanUserDataOnDelete() {
  yield* put(AppSettingsActions.setSavedUserData(null));
  yield* put(AppSettingsActions.setSavedUserEmail(null));
  yield* put(AppSettingsActions.setPendingLocalPoints(0));
}

/** Wherever the user is by now: there is no account any more. */
export function* leaveDeletedAccount() {
  yield* call(cleanUserDataOnDelete);
  yield* put(UserActions.logout());
}

/**
 * A deletion whose answer is late or lost also ends the session, as if that had expired. The popup that says so waits
 * until the service has been asked for the account.
 */
export function* awaitEndOfAccount() {
  const { expired } = yield* race({
    expired: take(AppActions.setStatusTokenExpiredPopup.type),
    over: take([UserActions.logout.type, UserActions.deleteAccountFail.type]),
  });
  if (!expired) return;
  // The logout follows at once.
  const email = yield* select(selectEmail());
  yield* put(AppActions.setStatusTokenExpiredPopup(false));
  if (yield* call(isAccountGone, email)) yield* call(cleanUserDataOnDelete);
  else yield* put(AppActions.setStatusTokenExpiredPopup(true));
}

/** The app was ended before the answer. */
function* resumeAwaitEndOfAccount() {
  if (unsettledRequests('deleteAccount').length) yield* call(awaitEndOfAccount);
}

export const accountDeletionWatchers = () => [
  leading(UserActions.deleteAccount, deleteAccount),
  every(UserActions.deleteAccountSuccess, leaveDeletedAccount),
  outlivingLogout(every(UserActions.deleteAccount, awaitEndOfAccount)),
  onceAtStart(resumeAwaitEndOfAccount),
];
