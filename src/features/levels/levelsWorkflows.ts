import { call, cancel, delay, fork, put, race, select, take } from 'typed-redux-saga';
import { grpcGamificationStreamClient } from '#/api/grpc/clients';
import { GRPC_ENDPOINTS } from '#/api/grpc/endpoints';
import { gamificationSaga } from '#/api/grpc/gamificationSaga';
import { grpcCreateEndpoints } from '#/api/grpc/grpcCreateEndpoints';
import { accessToken } from '#/api/token/accessToken';
import { isBackground, selectIsOnline } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { selectHasBeenAsked } from '#/core/store/phases';
import { outcomesOf } from '#/core/store/requestActions';
import { jitter } from '#/core/time/jitter';
import { retryPauses } from '#/core/workflow/retryPauses';
import { every, latest } from '#/core/workflow/watch';
import { updateBalance } from '#/features/balance/balanceWorkflows';
import { refreshBagSilently } from '#/features/scanner/refreshBagSilently';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { LevelsActions, levelOf } from './levelsSlice';
import { getGamificationUpdateStreamSuccessSaga } from './streamUpdates';

export const getLevelsSaga = gamificationSaga(LevelsActions, 'getLevels');

export const getUserGamificationStateSaga = gamificationSaga(LevelsActions, 'getUserGamificationState', {
  success: LevelsActions.getUserGamificationStateSuccessProcessing,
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
  ...outcomesOf(LevelsActions, 'getGamificationUpdateStream'),
});

const requestStream = () => put(LevelsActions.getGamificationUpdateStream({ initTimeStamp: Date.now() }));

const OPENED = LevelsActions.getGamificationUpdateStreamSuccess.type;
const OUTCOMES = [
  OPENED,
  LevelsActions.getGamificationUpdateStreamError.type,
  LevelsActions.getGamificationUpdateStreamFail.type,
];

/** The longest wait for a stream to open. */
const TIMEOUT = 3000;

/** How soon after a return to the app its other requests have begun. */
const RETURN_DELAY = 3000;

/** After so long a silence the connection may be dead: an iPhone's `fetch` has no pings that would tell. */
const SILENCE = 60_000;

/** After so long without a first message only a new one may get through: the phone may have changed networks. */
const LONGEST_OPENING = 10_000;

/** When the present stream was asked for, or has last brought something. */
let lastSignAt = 0;

/** It has brought something. */
let isOpen = false;

export function noteStreamMessage() {
  lastSignAt = Date.now();
  isOpen = true;
}

/** When the user has last scanned or dropped off. */
let lastNeededAt = 0;

/** Makes sure that there is a stream, for whoever is about to do something whose news come only once. */
export function* ensureUpdateStream() {
  lastNeededAt = Date.now();
  const isDead = Date.now() - lastSignAt > (isOpen ? SILENCE : LONGEST_OPENING);
  if (isDead || !grpcGamificationStreamClient.hasStream()) yield* requestStream();
  if (!isOpen) yield* race({ outcome: take(OUTCOMES), late: delay(TIMEOUT) });
}

/** For a scan, which doesn't wait for the stream: what that still misses is fetched. */
export function* openUpdateStream() {
  lastNeededAt = Date.now();
  if (!grpcGamificationStreamClient.hasStream()) yield* requestStream();
}

/** The session that has had a stream before. */
let session: object | undefined;

let isRefreshAhead = false;

/** All data are about to be fetched anew, so a stream that opens meanwhile has nothing to catch up with. */
export function setRefreshAhead(isAhead: boolean) {
  isRefreshAhead = isAhead;
}

/** A stream that has served for so long is followed by the next one without growing pauses. */
const STABLE_AFTER = 10_000;

/** When that was last fetched which no stream had told; 0 again once one was asked for, or has served for long. */
let lastCatchUpAt = 0;

/** The longest that somebody sees old data because no stream serves for long. */
const LONGEST_GAP = 5 * 60_000;

/** The user has had what followed their last scan or drop-off, and nothing here is old yet. */
const isUpToDate = () => lastCatchUpAt - lastNeededAt > SILENCE && Date.now() - lastCatchUpAt < LONGEST_GAP;

/**
 * What happens while there is no stream is told by none that follows, and so it is fetched. Should streams soon end again,
 * the next has to serve for a while first.
 */
function* catchUp() {
  yield* take(OPENED);
  if (isRefreshAhead) return;
  if (isUpToDate()) yield* delay(STABLE_AFTER);
  lastCatchUpAt = Date.now();
  yield* put(AppActions.refetch(['getUserActiveMission', 'getUserStreaks', 'getChallenges']));
  yield* refreshBagSilently();
  yield* call(updateBalance);
}

/** The streams of all phones may have ended together. Only who waits for news has a new one at once. */
const SPREAD = 10_000;

/**
 * Opens one stream after the other, with growing pauses while they bring nothing or soon end. It rests while nobody
 * looks, and ends without a network, whose return asks for a stream again.
 */
export function* keepUpdateStream(request: ReturnType<typeof LevelsActions.getGamificationUpdateStream>) {
  let pauses = retryPauses();
  lastCatchUpAt = 0;
  do {
    const requestedAt = Date.now();
    lastSignAt = requestedAt;
    isOpen = false;
    const isBehind = session === accessToken.session || (yield* select(selectHasBeenAsked(ScannerActions2.scan)));
    const catchingUp = isBehind ? yield* fork(catchUp) : undefined;
    session = accessToken.session;
    yield* call(getGamificationUpdateStreamSaga, request);
    if (catchingUp && lastCatchUpAt < requestedAt) yield* cancel(catchingUp);

    if (isOpen && Date.now() - requestedAt > STABLE_AFTER) {
      pauses = retryPauses();
      lastCatchUpAt = 0;
      if (Date.now() - lastNeededAt > SILENCE) yield* delay(jitter(SPREAD));
    } else yield* delay(pauses.next().value);
    if (yield* select(isBackground())) {
      yield* take(AppActions.stateIsActive.type);
      // Most returns bring a request of their own, which takes this one's place.
      yield* delay(RETURN_DELAY);
    }
  } while (yield* select(selectIsOnline()));
}

export const levelWatchers = () => [
  latest(LevelsActions.getLevels, getLevelsSaga),
  latest(LevelsActions.getUserGamificationState, getUserGamificationStateSaga),
  latest(LevelsActions.getUserGamificationStateSuccessProcessing, getUserGamificationStateSuccessProcessing),
  latest(LevelsActions.getGamificationUpdateStream, keepUpdateStream),
  every(LevelsActions.getGamificationUpdateStreamSuccess, getGamificationUpdateStreamSuccessSaga),
  every(LevelsActions.getGamificationUpdateStreamSuccess, noteStreamMessage),
];
