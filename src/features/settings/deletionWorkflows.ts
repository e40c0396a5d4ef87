import { call, put, take } from 'typed-redux-saga';
import { deleteAccountApi } from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import type { Failure } from '#/api/rest/handleError';
import { AppActions } from '#/core/app/appSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { UserActions } from '#/core/user/userSlice';
import { every, leading } from '#/core/workflow/watch';

export const deleteAccount = requestSaga(UserActions, 'deleteAccount', deleteAccountApi);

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

/** A deletion whose answer got lost shows when the service doesn't know the user any more. */
export function* awaitEndOfAccount({ error }: ReturnType<typeof UserActions.deleteAccountError>) {
  if (!(error as Failure).isUnconfirmed) return;
  yield* take(AppActions.setStatusTokenExpiredPopup.type);
  yield* call(cleanUserDataOnDelete);
}

export const accountDeletionWatchers = () => [
  leading(UserActions.deleteAccount, deleteAccount),
  every(UserActions.deleteAccountSuccess, leaveDeletedAccount),
  every(UserActions.deleteAccountError, awaitEndOfAccount),
];
