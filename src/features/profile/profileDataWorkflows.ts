import {
  acceptTerms,
  getProfile,
  getUserRecycleHistory,
  getUserTrophies,
  updateAppDataApi,
} from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { UserActions } from '#/core/user/userSlice';
import { inTurn, latest } from '#/core/workflow/watch';

/** With an e-mail address it looks up another user. No slice keeps the answer. */
export const getProfileSaga = endpointSagaCreator({
  endpoint: getProfile,
  success: UserActions.getProfileSuccess,
  fail: UserActions.getProfileFail,
  error: UserActions.getProfileError,
  reloadAction: UserActions.getProfile,
});

export const acceptTermsSaga = endpointSagaCreator({
  endpoint: acceptTerms,
  success: UserActions.acceptTermsSuccess,
  fail: UserActions.acceptTermsFail,
  error: UserActions.acceptTermsError,
});

export const updateAppDataSaga = endpointSagaCreator({
  endpoint: updateAppDataApi,
  success: UserActions.updateAppDataSuccess,
  fail: UserActions.updateAppDataFail,
  error: UserActions.updateAppDataError,
});

export const getUserTrophiesSaga = endpointSagaCreator({
  endpoint: getUserTrophies,
  success: UserActions.getUserTrophiesSuccess,
  fail: UserActions.getUserTrophiesFail,
  error: UserActions.getUserTrophiesError,
});

export const getUserRecycleHistorySaga = endpointSagaCreator({
  endpoint: getUserRecycleHistory,
  success: UserActions.getUserRecycleHistorySuccess,
  fail: UserActions.getUserRecycleHistoryFail,
  error: UserActions.getUserRecycleHistoryError,
});

export const profileDataWatchers = () => [
  latest(UserActions.getProfile, getProfileSaga),
  inTurn(UserActions.acceptTerms, () => acceptTermsSaga()),
  inTurn(UserActions.updateAppData, updateAppDataSaga),
  latest(UserActions.getUserTrophies, getUserTrophiesSaga),
  latest(UserActions.getUserRecycleHistory, getUserRecycleHistorySaga),
];
