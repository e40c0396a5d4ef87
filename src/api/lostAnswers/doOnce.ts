import { serviceTime } from '#/core/time/serviceClock';
import { apiErrors } from '#/i18n/messages';
import { appState } from '#/platform/appState';
import type { Failure } from '../Failure';
import { accessToken } from '../token/accessToken';
import { LONGEST_LOOK, LONGEST_WORK, setStage, settle, takeKey, type Change } from './stages';
import { updateStored } from './stored';

const SECOND = 1000;

/** What a failure says of the request that went under the key. */
type Verdict =
  /** The service has judged it, and does nothing. */
  | 'refused'
  /** Nobody has looked at it. So an earlier try is as open as before. */
  | 'unread'
  /** The service may still be at work on it, or on an earlier one: an HTTP client may have sent it twice by itself. */
  | 'at work'
  /** It may be done. */
  | 'unclear';

/** By a status of HTTP. All others below 500 refuse, if the service's own document comes with them. */
const VERDICTS: Record<number, Verdict | undefined> = {
  401: 'unread',
  408: 'at work',
  409: 'at work',
  425: 'unread',
  429: 'unread',
  504: 'at work',
};

/** By a code of gRPC. All others refuse. */
const GRPC_VERDICTS: Record<number, Verdict | undefined> = {
  1: 'unclear',
  2: 'unclear',
  4: 'at work',
  6: 'at work',
  8: 'unread',
  10: 'at work',
  13: 'unclear',
  14: 'unclear',
  15: 'unclear',
  16: 'unread',
};

function verdictOf({ status = 500, code, response, isProxyPage, timeout }: Failure): Verdict {
  const body = response?.body as { error_code?: string } | undefined;
  if (timeout) return 'at work';
  if (code !== undefined) return isProxyPage ? 'unclear' : (GRPC_VERDICTS[code] ?? 'refused');
  // A page with a 401 may have come in place of the service's answer.
  if (status === 401 && isProxyPage) return 'unclear';
  // Services may refuse so what is taken, such as an e-mail address. All other words of a 409 are about the key.
  if (status === 409 && (body?.error_code ?? '') in apiErrors) return 'refused';
  if (VERDICTS[status]) return VERDICTS[status];
  if (body && status < 500) return 'refused';
  return status === 413 ? 'unread' : 'unclear'; // it was too large for something on the way
}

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
    // A 422 says that the key is another request's: the first try's, which differed in a word, such as the time.
    const verdict = once && isAgain && failure.status === 422 ? 'at work' : verdictOf(failure);
    const isLost = verdict === 'unread' ? isAgain : verdict !== 'refused';
    if (!isLost) settle(key);
    else setStage(key, 'lost', session);
    const isAtWork = verdict === 'at work';
    if (isAtWork) delete failure.response; // nobody should read a refusal in it
    if (isLost && once) {
      const now = serviceTime();
      const latestDoneAt = Math.max(earlier.latestDoneAt, isAtWork ? now + LONGEST_WORK : now);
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
