import { appState } from '#/platform/appState';
import { openSessions } from '#/platform/openSessions';
import { createUUID } from '#/core/text/createUUID';
import { serviceTime } from '#/core/time/serviceClock';
import { accessToken } from '../token/accessToken';
import type { RequestData } from '../rest/Api';
import { beginDoubt, endDoubt } from './doubts';
import { noteTold } from './shownEffects';
import {
  changeUnsettled,
  contentOf,
  currentOwner,
  isKeyKnown,
  isOwn,
  LONGEST_LOOK,
  nameOf,
  readUnsettled,
  type Unsettled,
} from './stored';

const SECOND = 1000;
/** A service that hasn't answered in time may be at work for so long. */
const LONGEST_WORK = 300 * SECOND;

/** A request that changes something. */
export type Change = Pick<Unsettled, 'endpoint' | 'isTold' | 'effect' | 'hasPassword'> & {
  /** What tells it from others of its endpoint. */
  content: string;
  /** Others of its endpoint don't undo it. */
  adds?: boolean;
};

/** The same are new requests from now on. */
function settleAll(isMeant: (one: Unsettled, name: string) => boolean): boolean {
  const keys: string[] = [];
  changeUnsettled((all) => {
    for (const [name, one] of Object.entries(all)) {
      if (!isMeant(one, name)) continue;
      keys.push(one.key);
      delete all[name];
    }
  });
  keys.forEach(endDoubt);
  return keys.length > 0;
}

const note = (key: string, news: Partial<Unsettled>) =>
  changeUnsettled((all) => {
    for (const one of Object.values(all)) if (one.key === key) Object.assign(one, news);
  });

/** It is known what has become of it: the same is a new request from now on. */
export function settle(key: string) {
  endDoubt(key);
  return settleAll((one) => one.key === key);
}

/** The user knows that it has been done, at this time. */
export function conclude(key: string, effect: string, date?: string) {
  if (settle(key)) noteTold(effect, date);
}

type Failure = {
  status?: number;
  timeout?: number;
  response?: { body?: unknown };
  code?: number;
  isPage?: boolean;
  /** The same went out before under this key, and a page came in place of its answer. */
  isRepeat?: boolean;
};

/** gRPC's codes for a call that was cancelled, failed on its way, or was given up. */
const SILENT_CODES = [1, 2, 4, 13, 14, 15];

/** Has not let the request through. A page with a 401 may also have come in place of the service's answer. */
const isAtTheDoor = ({ status = 0, isPage }: Failure) => [413, 429].includes(status) || (status === 401 && !isPage);

/** Neither silence nor a failing server tells whether the service has done it, nor a page in place of its answer. */
function isUndecided(failure: Failure) {
  const { status = 500, response, code, isPage } = failure;
  if (code !== undefined) return isPage || SILENT_CODES.includes(code);
  return status >= 500 || (!response?.body && !isAtTheDoor(failure));
}

/** Nobody has looked at the key yet, so this says nothing of what went under it before. */
const isTurnedAway = ({ status = 0, response, code = 0 }: Failure) =>
  [401, 429].includes(status) || [8, 16].includes(code) || (status >= 400 && !response?.body);

/**
 * In the background the user hears of nothing, and the system may end the app there. On an iPhone a call that rings lies
 * over the app before that, and so does the choice of apps, from which the user may end it.
 */
function onceInFront(note: () => unknown) {
  if (appState.current === 'active') return note();
  const stop = appState.subscribe((state) => {
    if (state !== 'active') return;
    stop();
    note();
  });
}

/** Several with the same content may be on their way at once, under one key. */
const onTheirWay: string[] = [];

/** Until the user has surely been told of a request that failed. The same, sent again, is news again. */
const hearing = new Map<string, ReturnType<typeof setTimeout>>();

/**
 * Sends what changes something, under a key by which the service can tell a repeat from a new request. An HTTP client
 * repeats by itself when a connection dies early, and so does a user who got no answer: until there is one, the same
 * content goes under the same key.
 */
export async function doOnce<Answer>(
  { content, adds, effect, ...change }: Change,
  send: (key: string) => Promise<Answer>,
): Promise<Answer> {
  const { endpoint, isTold } = change;
  const owner = currentOwner();
  const name = nameOf(owner, endpoint, content);
  const last = readUnsettled()[name];
  const earlier = isKeyKnown(last) ? last : undefined;
  const lostAt = serviceTime(); // should the app be ended now
  const { key, since } = earlier ?? { key: createUUID(), since: lostAt };
  const { session } = accessToken;
  /** After a logout nobody hears of the answer. */
  const isHeardOf = () => session === accessToken.session;
  clearTimeout(hearing.get(name));
  // They may be undone by this one, and then the same content is a new request.
  settleAll((one) => !one.isTold && !(adds && one.endpoint === endpoint));
  changeUnsettled((all) => {
    all[name] = { ...change, effect: effect && nameOf(effect), key, since, lostAt, owner, session: session.id };
  });
  onTheirWay.push(key);
  try {
    const answer = await send(key);
    const hear = () => {
      if (!isHeardOf()) return;
      settle(key);
      if (effect) noteTold(effect, (answer as { body?: { serverDateTime?: string } }).body?.serverDateTime);
    };
    if (isTold) onceInFront(hear);
    else settle(key);
    return answer;
  } catch (error) {
    const failure = error as Failure;
    const isOpen = isUndecided(failure) || ((earlier || failure.isRepeat) && isTurnedAway(failure));
    if (!isOpen) settle(key);
    else if (isTold) {
      Object.assign(failure, { isUnconfirmed: true, key, since });
      beginDoubt(key);
      note(key, { lostAt: serviceTime() + (failure.timeout ? LONGEST_WORK : 0) });
      // A browser that closes the app breaks its requests off first, and then nobody reads of it.
      const hear = () => isHeardOf() && note(key, { isHeard: true });
      onceInFront(() => hearing.set(name, setTimeout(hear, LONGEST_LOOK + SECOND)));
    }
    throw failure;
  } finally {
    onTheirWay.splice(onTheirWay.indexOf(key), 1);
  }
}

const nameOfRequest = (endpoint: string, data: RequestData) =>
  nameOf(currentOwner(), endpoint, contentOf(endpoint, data));

/** The key of the same request, if it has been sent before and isn't settled, however long ago. */
export const findKey = (endpoint: string, data: RequestData) => readUnsettled()[nameOfRequest(endpoint, data)]?.key;

/**
 * What was sent before that moment, with these data if there are any, has been seen to be done: the same is a new request
 * from now on.
 */
export function settleUntil(moment: number, endpoint: string, data?: RequestData) {
  const meant = data && nameOfRequest(endpoint, data);
  settleAll(
    (one, name) =>
      isOwn(one) && one.endpoint === endpoint && one.since <= serviceTime(moment) && (!meant || name === meant),
  );
}

/** Sent before the app was started, or the user signed in, for the last time. */
const isPast = ({ session }: Unsettled) => session !== accessToken.session.id;

/** Those of an endpoint that are on their way no more, and whose outcome isn't known. */
export const lostOnes = (endpoint: string) =>
  Object.values(readUnsettled())
    .filter((one) => one.endpoint === endpoint && isOwn(one) && !onTheirWay.includes(one.key))
    .map((one) => ({ ...one, lostAt: one.lostAt ?? one.since, isPast: isPast(one) }));

export const noteLookedFor = (key: string) => note(key, { isLookedFor: true });

/** The bag shows what has become of them, so nobody hears of them before it is there. */
const SCAN = 'preScanMulti';
/** The bag is as full as before, or it is not, and who is let in still has an account: nobody needs to be told. */
const PLAIN_TO_SEE = ['recycleBag', 'deleteAccount'];

/** The keys of requests of which the user's last session ended before they heard what had become of them. Names them once. */
export async function wasCutOff({ isScan = false } = {}) {
  const open = await openSessions.list();
  const isMeant = (one: Unsettled) =>
    isOwn(one) &&
    one.isTold &&
    !one.isHeard &&
    !PLAIN_TO_SEE.includes(one.endpoint) &&
    (one.endpoint === SCAN) === isScan &&
    isPast(one);
  const keys = Object.values(readUnsettled()).flatMap((one) =>
    isMeant(one) && !open.includes(one.session ?? '') ? one.key : [],
  );
  for (const key of keys) {
    beginDoubt(key);
    note(key, { isHeard: true });
  }
  return keys;
}
