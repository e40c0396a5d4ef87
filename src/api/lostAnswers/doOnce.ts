import { serviceTime } from '#/core/time/serviceClock';
import { appState } from '#/platform/appState';
import type { Failure } from '../Failure';
import { accessToken } from '../token/accessToken';
import { LONGEST_LOOK, LONGEST_WORK, setStage, settle, takeKey, type Change } from './stages';
import { updateStored } from './stored';
import { verdictOf } from './verdictOf';

const SECOND = 1000;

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
  const { key, firstSentAt, isRepeat, isUnread, ...earlier } = takeKey(change);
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
    const verdict = verdictOf(failure, once && isAgain);
    const isEarlierOpen = failure.isRepeat || (isRepeat && !isUnread);
    const isLost = verdict === 'unread' ? isEarlierOpen : verdict !== 'refused';
    if (isLost) setStage(key, 'lost', session);
    else if (verdict === 'unread') updateStored(key, { isUnread: true });
    else {
      setStage(key, 'refused');
      settle(key);
    }
    const isAtWork = verdict === 'at work';
    if (isAtWork) delete failure.response; // nobody should read a refusal in it
    if (isLost && once) {
      const now = serviceTime();
      const latestDoneAt = Math.max(earlier.latestDoneAt, isAtWork ? now + LONGEST_WORK : now);
      const mayBeAtWork = latestDoneAt > now;
      Object.assign(failure, { isUnconfirmed: true, key, firstSentAt, mayBeAtWork } satisfies Failure);
      updateStored(key, { latestDoneAt, isUnread: false });
      // A browser that closes the app breaks its requests off first, and then nobody reads of it.
      const markUserTold = () => isSignedIn() && updateStored(key, { isUserTold: true });
      onceInForeground(() => tellingTimers.set(key, setTimeout(markUserTold, LONGEST_LOOK + SECOND)));
    }
    throw failure;
  }
}
