import { put } from 'typed-redux-saga';
import { acceptedResult } from '#/api/rest/acceptedResult';
import { deleteAccountApi } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { UserActions } from '#/core/user/userSlice';
import { every, leading } from '#/core/workflow/watch';

export const deleteAccount = endpointSagaCreator({
  endpoint: deleteAccountApi,
  extractResult: acceptedResult,
  success: UserActions.deleteAccountSuccess,
  fail: UserActions.deleteAccountFail,
  error: UserActions.deleteAccountError,
});

export function* cleanUserDataOnDelete() {
  yield* put(AppSettingsActions.setSavedUserData(null));
  yield* put(AppSettingsActions.setSavedUserEmail(null));
}

export const accountDeletionWatchers = () => [
  leading(UserActions.deleteAccount, deleteAccount),
  every(UserActions.deleteAccountSuccess, cleanUserDataOnDelete),
];
