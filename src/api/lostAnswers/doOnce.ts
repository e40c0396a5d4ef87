import { isFinalStatus } from '#/core/data/isFinalStatus';
import { serviceTime } from '#/core/time/serviceClock';
import { appState } from '#/platform/appState';
import type { Failure } from '../Failure';
import { accessToken } from '../token/accessToken';
import { LONGEST_LOOK, LONGEST_WORK, setStage, settle, takeKey, type Change } from './stages';
import { updateStored } from './stored';

const SECOND = 1000;

/** gRPC's codes for a call that was cancelled, failed on its way, or was given up. */
const SILENT_CODES = [1, 2, 4, 13, 14, 15];
const DEADLINE_EXCEEDED = 4;

/** Nobody has looked at what was asked. A page with a 401 may also have come in place of the service's answer. */
const isRejectedUnread = ({ status = 0, isProxyPage }: Failure) =>
  [413, 429].includes(status) || (status === 401 && !isProxyPage);

/** Neither silence nor a failing server tells whether the service has done it, nor a page in place of its answer. */
function isUndecided(failure: Failure) {
  const { status = 500, response, code, isProxyPage } = failure;
  if (code !== undefined) return isProxyPage || SILENT_CODES.includes(code);
  return status >= 500 || (!response?.body && !isRejectedUnread(failure));
}

/** Nobody has looked at the key yet, so this says nothing of what went under it before. */
const leavesFirstTryOpen = ({ status = 0, response, code = 0 }: Failure) =>
  !isFinalStatus(status) || [8, 16].includes(code) || (status >= 400 && !response?.body);

/** The service is still at work under the same key: an HTTP client may have sent the request twice by itself. */
const isAtWork = ({ status = 0, code = 0 }: Failure) => status === 409 || [6, 10].includes(code);

/**
 * In the background the user hears of nothing, and the system may end the app there. On an iPhone a call that rings lies
 * over the app before that, and so does the choice of apps, from which the user may end it.
 */
function onceInForeground(note: () => unknown) {
  if (appState.current === 'active') return note();
  const stop = appState.subscribe((state) => {
    if (state !== 'active') return;
    stop();
    note();
  });
}

/** Until the user has surely been told of a loss. The same, sent again, is news again. */
const tellingTimers = new Map<string, ReturnType<typeof setTimeout>>();

/**
 * Sends what changes something, under a key by which the service can tell a repeat from a new request. An HTTP client
 * repeats by itself when a connection dies early, and so does a user who got no answer: until it is settled, the same
 * content goes under the same key.
 */
export async function doOnce<Answer>(change: Change, send: (key: string) => Promise<Answer>): Promise<Answer> {
  const { once, fingerprint } = change;
  const { session } = accessToken;
  /** After a logout nobody hears of the answer. */
  const isSignedIn = () => session === accessToken.session;
  const { key, firstSentAt, isRepeat, ...earlier } = takeKey(change);
  clearTimeout(tellingTimers.get(key));
  try {
    const answer = await send(key);
    const { serverDateTime = '' } = (answer as { body?: { serverDateTime?: string } }).body ?? {};
    const entry = fingerprint ? { fingerprint, date: Date.parse(serverDateTime) || undefined } : undefined;
    const settleIfSignedIn = () => isSignedIn() && settle(key, entry);
    if (once) onceInForeground(settleIfSignedIn);
    else settle(key);
    return answer;
  } catch (error) {
    const failure = error as Failure;
    const isAgain = isRepeat || failure.isRepeat;
    // The service has the key, and says nothing of how the first try has ended: 422 if not every word is the same.
    const isTaken = isAtWork(failure) || (once && isAgain && failure.status === 422);
    const isLost = isTaken || isUndecided(failure) || (isAgain && leavesFirstTryOpen(failure));
    if (!isLost) settle(key);
    else setStage(key, 'lost', session);
    // Nobody should read a refusal in it.
    if (isTaken) delete failure.response;
    if (isLost && once) {
      const now = serviceTime();
      const isLate = isTaken || failure.timeout || failure.code === DEADLINE_EXCEEDED;
      const latestDoneAt = Math.max(earlier.latestDoneAt, isLate ? now + LONGEST_WORK : now);
      const mayBeAtWork = latestDoneAt > now;
      Object.assign(failure, { isUnconfirmed: true, key, firstSentAt, mayBeAtWork } satisfies Failure);
      updateStored(key, { latestDoneAt });
      // A browser that closes the app breaks its requests off first, and then nobody reads of it.
      const markUserTold = () => isSignedIn() && updateStored(key, { isUserTold: true });
      onceInForeground(() => tellingTimers.set(key, setTimeout(markUserTold, LONGEST_LOOK + SECOND)));
    }
    throw failure;
  }
}
