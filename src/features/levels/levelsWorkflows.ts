import { call, put, race, take } from 'typed-redux-saga';
import { grpcGamificationClient, grpcGamificationStreamClient } from '#/api/grpc/clients';
import { GRPC_ENDPOINTS } from '#/api/grpc/endpoints';
import { grpcCreateEndpoints } from '#/api/grpc/grpcCreateEndpoints';
import { UserActions } from '#/core/user/userSlice';
import { every } from '#/core/workflow/watch';
import { latestInSession } from '#/core/workflow/latestInSession';
import { LevelsActions, levelOf } from './levelsSlice';
import { getGamificationUpdateStreamSuccessSaga } from './streamUpdates';

export const getLevelsSaga = grpcCreateEndpoints({
  client: grpcGamificationClient,
  clientMethod: grpcGamificationClient.unaryCall,
  endpointRules: GRPC_ENDPOINTS.getLevels,
  success: LevelsActions.getLevelsSuccess,
  fail: LevelsActions.getLevelsFail,
  error: LevelsActions.getLevelsError,
});

export const getUserGamificationStateSaga = grpcCreateEndpoints({
  client: grpcGamificationClient,
  clientMethod: grpcGamificationClient.unaryCall,
  endpointRules: GRPC_ENDPOINTS.getUserGamificationState,
  success: LevelsActions.getUserGamificationStateSuccessProcessing,
  fail: LevelsActions.getUserGamificationStateFail,
  error: LevelsActions.getUserGamificationStateError,
});

export function* getUserGamificationStateSuccessProcessing({
  data,
}: ReturnType<typeof LevelsActions.getUserGamificationStateSuccessProcessing>) {
  yield* put(LevelsActions.getLevels({ currentLevel: levelOf(data) }));
  yield* put(LevelsActions.getUserGamificationStateSuccess(data));
}

const openStream = grpcCreateEndpoints({
  client: grpcGamificationStreamClient,
  clientMethod: grpcGamificationStreamClient.streamCall,
  endpointRules: GRPC_ENDPOINTS.gamificationUpdatesStream,
  success: LevelsActions.getGamificationUpdateStreamSuccess,
  fail: LevelsActions.getGamificationUpdateStreamFail,
  error: LevelsActions.getGamificationUpdateStreamError,
});

/** Lasts until the stream ends or the user logs out: the next user must not hear of this one. */
export function* getGamificationUpdateStreamSaga(action: ReturnType<typeof LevelsActions.getGamificationUpdateStream>) {
  yield* race({ ended: call(openStream, action), loggedOut: take(UserActions.logout.type) });
}

/** The service ends a stream well from time to time; the next one follows at once. */
export function* getGamificationUpdateStreamErrorSaga({
  error,
}: ReturnType<typeof LevelsActions.getGamificationUpdateStreamError>) {
  const { isGrpcErrors, message } = (error ?? {}) as { isGrpcErrors?: boolean; message?: string };
  if (isGrpcErrors && message === 'OK') {
    yield* put(LevelsActions.getGamificationUpdateStream({ initTimeStamp: Date.now() }));
  }
}

export const levelWatchers = () => [
  latestInSession(LevelsActions.getLevels, getLevelsSaga),
  latestInSession(LevelsActions.getUserGamificationState, getUserGamificationStateSaga),
  latestInSession(LevelsActions.getUserGamificationStateSuccessProcessing, getUserGamificationStateSuccessProcessing),
  every(LevelsActions.getGamificationUpdateStream, getGamificationUpdateStreamSaga),
  every(LevelsActions.getGamificationUpdateStreamSuccess, getGamificationUpdateStreamSuccessSaga),
  every(LevelsActions.getGamificationUpdateStreamError, getGamificationUpdateStreamErrorSaga),
];
