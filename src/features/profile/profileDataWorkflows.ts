import { getProfile } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { UserActions } from '#/core/user/userSlice';
import { latest } from '#/core/workflow/watch';

/** With an e-mail address it looks up another user. No slice keeps the answer. */
export const getProfileSaga = endpointSagaCreator({
  endpoint: getProfile,
  success: UserActions.getProfileSuccess,
  fail: UserActions.getProfileFail,
  error: UserActions.getProfileError,
  reloadAction: UserActions.getProfile,
});

export const profileDataWatchers = () => [latest(UserActions.getProfile, getProfileSaga)];
