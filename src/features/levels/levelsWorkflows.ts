import { call, delay, put, race, select, take } from 'typed-redux-saga';
import { grpcGamificationClient, grpcGamificationStreamClient } from '#/api/grpc/clients';
import { GRPC_ENDPOINTS } from '#/api/grpc/endpoints';
import { grpcCreateEndpoints } from '#/api/grpc/grpcCreateEndpoints';
import { selectIsOnline } from '#/core/app/appSelectors';
import { retryPauses } from '#/core/workflow/retryPauses';
import { every, latest } from '#/core/workflow/watch';
import { updateBalance } from '../balance/balanceWorkflows';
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

/** Lasts until the stream ends. */
export const getGamificationUpdateStreamSaga = grpcCreateEndpoints({
  client: grpcGamificationStreamClient,
  clientMethod: grpcGamificationStreamClient.streamCall,
  endpointRules: GRPC_ENDPOINTS.gamificationUpdatesStream,
  success: LevelsActions.getGamificationUpdateStreamSuccess,
  fail: LevelsActions.getGamificationUpdateStreamFail,
  error: LevelsActions.getGamificationUpdateStreamError,
});

const requestStream = () => put(LevelsActions.getGamificationUpdateStream({ initTimeStamp: Date.now() }));

const OPENED = LevelsActions.getGamificationUpdateStreamSuccess.type;
const OUTCOMES = [
  OPENED,
  LevelsActions.getGamificationUpdateStreamError.type,
  LevelsActions.getGamificationUpdateStreamFail.type,
];

/** The longest wait for a stream to open. */
const PATIENCE = 3000;

/**
 * Opens the stream when there is none, for whoever is about to do something whose news come only once. Tells whether
 * there is one now.
 */
export function* ensureUpdateStream() {
  if (grpcGamificationStreamClient.hasStream()) return true;
  yield* requestStream();
  const { outcome } = yield* race({ outcome: take(OUTCOMES), late: delay(PATIENCE) });
  return outcome?.type === OPENED;
}

/** Until a lost connection is tried again. */
const PAUSE = 5000;

/** Between streams that end without a message. The first of them is replaced at once. */
let pauses: ReturnType<typeof retryPauses> | undefined;

export function noteMessage() {
  pauses = undefined;
}

/**
 * The service ends a stream well from time to time, and the next one follows at once; if that brings nothing, each
 * further one waits longer. One that got lost follows after a pause, and the balance is fetched, since its news may have
 * got lost too. Offline, that waits for the network.
 */
export function* getGamificationUpdateStreamErrorSaga({
  error,
}: ReturnType<typeof LevelsActions.getGamificationUpdateStreamError>) {
  const { isGrpcErrors, message } = (error ?? {}) as { isGrpcErrors?: boolean; message?: string };
  if (isGrpcErrors && message === 'OK') {
    if (pauses) yield* delay(pauses.next().value);
    else pauses = retryPauses();
    yield* requestStream();
    return;
  }
  yield* delay(PAUSE);
  if (grpcGamificationStreamClient.hasStream() || !(yield* select(selectIsOnline()))) return;
  if (yield* call(ensureUpdateStream)) yield* call(updateBalance);
}

export const levelWatchers = () => [
  latest(LevelsActions.getLevels, getLevelsSaga),
  latest(LevelsActions.getUserGamificationState, getUserGamificationStateSaga),
  latest(LevelsActions.getUserGamificationStateSuccessProcessing, getUserGamificationStateSuccessProcessing),
  every(LevelsActions.getGamificationUpdateStream, getGamificationUpdateStreamSaga),
  every(LevelsActions.getGamificationUpdateStreamSuccess, getGamificationUpdateStreamSuccessSaga),
  every(LevelsActions.getGamificationUpdateStreamSuccess, noteMessage),
  latest(LevelsActions.getGamificationUpdateStreamError, getGamificationUpdateStreamErrorSaga),
];
