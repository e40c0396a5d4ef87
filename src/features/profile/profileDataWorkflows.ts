import {
  acceptTerms,
  getProfile,
  getUserRecycleHistory,
  getUserTrophies,
  updateAppDataApi,
} from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { requestSaga } from '#/api/rest/requestSaga';
import { outcomesOf } from '#/core/store/requestActions';
import type { AppDataChange } from '#/core/user/accountRequests';
import type { User } from '#/core/user/User';
import { UserActions } from '#/core/user/userSlice';
import { inTurn, latest } from '#/core/workflow/watch';

/** With an e-mail address it looks up another user, whom no slice keeps. */
export const getProfileSaga = requestSaga(UserActions, 'getProfile', getProfile, { isReloaded: true });

export const acceptTermsSaga = requestSaga(UserActions, 'acceptTerms', acceptTerms);

export const updateAppDataSaga = endpointSagaCreator({
  endpoint: updateAppDataApi,
  ...outcomesOf(UserActions, 'updateAppData'),
  extractResult: (_response, { app_data }: Partial<AppDataChange> = {}): Partial<User> => ({
    appCountry: app_data?.country,
  }),
});

export const getUserTrophiesSaga = requestSaga(UserActions, 'getUserTrophies', getUserTrophies);

export const getUserRecycleHistorySaga = requestSaga(UserActions, 'getUserRecycleHistory', getUserRecycleHistory);

export const profileDataWatchers = () => [
  latest(UserActions.getProfile, getProfileSaga),
  inTurn(UserActions.acceptTerms, () => acceptTermsSaga()),
  inTurn(UserActions.updateAppData, updateAppDataSaga),
  latest(UserActions.getUserTrophies, getUserTrophiesSaga),
  latest(UserActions.getUserRecycleHistory, getUserRecycleHistorySaga),
];
