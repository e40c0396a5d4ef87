import { serviceTime } from '#/core/time/serviceClock';
import { openSessions } from '#/platform/openSessions';
import { createListeners } from '#/platform/shared/listeners';
import type { RequestData } from '../rest/Api';
import { accessToken } from '../token/accessToken';
import { noteTold } from './entries';
import { changeUnsettled, contentOf, currentOwner, isOwn, nameOf, note, readUnsettled, type Unsettled } from './stored';

/**
 * The life of a request that changes something, such as a payment, until its user knows how it has ended. As long as it
 * has a stage, the same press sends the same request again, under the same key, and the service does it once. `settle`
 * ends that. `doOnce` takes it through the first two stages, and `handleError` tells of the third.
 */
export type Stage =
  /** It is on its way. */
  | 'sent'
  /** No answer has come. The app looks whether it is done, and may tell the user to try again. */
  | 'lost'
  /** The user has been told that it may have gone through. */
  | 'doubted'
  /** A notice or the bag shows what has become of it. The user may not have read it yet. */
  | 'shown'
  /** The last session ended before its user heard of it. */
  | 'cut off';

/** How long a request is `lost` before the user is told that nobody knows. */
export const LONGEST_LOOK = 10_000;

/** By session and key. What the next session finds stored is only whether the user has heard of the loss. */
const stages = new Map<string, Stage>();
const news = createListeners<string>();

/** Hears the key of each request that is at another stage, or at none any more. */
export const followStages = news.add;

export function setStage(key: string, stage: Stage, { id } = accessToken.session) {
  stages.set(id + key, stage);
  news.tell(key);
}

export const stageOf = (key: string) => stages.get(accessToken.session.id + key);

/** Nobody knows what has become of it, also while it is sent again. */
export const isInDoubt = (key: string) => ['sent', 'lost', 'doubted'].includes(stageOf(key) ?? '');

function endStage(key: string) {
  stages.delete(accessToken.session.id + key);
  news.tell(key);
}

/** The same are new requests from now on. */
export function drop(isMeant: (one: Unsettled, name: string) => boolean) {
  const keys: string[] = [];
  changeUnsettled((all) => {
    for (const [name, one] of Object.entries(all)) {
      if (!isMeant(one, name)) continue;
      keys.push(one.key);
      delete all[name];
    }
  });
  keys.forEach(endStage);
  return keys.length > 0;
}

/**
 * The user knows how it has ended: the same press is a new request from now on. Should that get lost too, the entry that a
 * list has of this one isn't taken for it, if this says which.
 */
export function settle(key: string, entry?: Parameters<typeof noteTold>[0]) {
  if (drop((one) => one.key === key) && entry) noteTold(entry);
  endStage(key); // a full phone has stored nothing
}

const nameOfRequest = (endpoint: string, data: RequestData) =>
  nameOf(currentOwner(), endpoint, contentOf(endpoint, data));

/** What had been sent by then, with these data if there are any, has been seen to be done: the same is a new request. */
export function settleAll(endpoint: string, data?: RequestData, until = Date.now()) {
  const meant = data && nameOfRequest(endpoint, data);
  drop(
    (one, name) =>
      isOwn(one) && one.endpoint === endpoint && one.since <= serviceTime(until) && (!meant || name === meant),
  );
}

/** The key of the same request, if it has been sent before and isn't settled, however long ago. */
export const findKey = (endpoint: string, data: RequestData) => readUnsettled()[nameOfRequest(endpoint, data)]?.key;

const stageOfOne = ({ key, isHeard }: Unsettled): Stage => stageOf(key) ?? (isHeard ? 'doubted' : 'cut off');

/** The user's requests to these endpoints that aren't settled. */
export const openOnes = (...endpoints: string[]) =>
  Object.values(readUnsettled())
    .filter((one) => endpoints.includes(one.endpoint) && isOwn(one))
    .map((one) => ({
      ...one,
      lostAt: one.lostAt ?? one.since,
      stage: stageOfOne(one),
      /** Sent before the app was started, or the user signed in, for the last time. */
      isPast: one.session !== accessToken.session.id,
    }));

export type Open = ReturnType<typeof openOnes>[number];

/** The bag is as full as before, or it is not, and who is let in still has an account: nobody needs to be told. */
const PLAIN_TO_SEE = ['preScanMulti', 'recycleBag', 'deleteAccount'];

/**
 * The keys of requests that were cut off: to this endpoint, or to all of which no screen shows what has become of them.
 * Names them once, for the user to be told.
 */
export async function takeCutOff(endpoint?: string) {
  const openElsewhere = await openSessions.list();
  const isMeant = (one: Unsettled) =>
    isOwn(one) && one.isTold && (endpoint ? one.endpoint === endpoint : !PLAIN_TO_SEE.includes(one.endpoint));
  const keys = Object.values(readUnsettled())
    .filter((one) => isMeant(one) && stageOfOne(one) === 'cut off' && !openElsewhere.includes(one.session ?? ''))
    .map(({ key }) => key);
  for (const key of keys) {
    note(key, { isHeard: true });
    setStage(key, 'doubted');
  }
  return keys;
}
