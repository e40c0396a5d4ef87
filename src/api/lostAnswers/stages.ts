import { createUUID } from '#/core/text/createUUID';
import { serviceTime } from '#/core/time/serviceClock';
import { createListeners } from '#/platform/shared/listeners';
import { accessToken } from '../token/accessToken';
import { noteToldSuccess, type ToldSuccess } from './entries';
import { changeStored, currentOwner, hashOf, isKeyKnown, isOwn, readStored, type StoredRequest } from './stored';

/**
 * The life of a request that changes something, such as a payment, until its user knows how it has ended. Up to then, for
 * a day at most, the same press sends the same request again, under the same key (`takeKey`), and the service does it
 * once. What need not be done `once` is settled sooner: after ten minutes, or by another change.
 */
export type Stage =
  /** It is on its way (`doOnce`). */
  | 'sent'
  /** It is on its way again, and the user still wonders what has become of the last try. */
  | 'sent again'
  /** No answer has come. The app looks whether it is done, and may tell the user to try again (`requestAndLook`). */
  | 'lost'
  /** The user has been told that it may have gone through (`handleError`). */
  | 'doubted'
  /** A notice or the bag shows what has become of it, which the user may not have read yet. */
  | 'shown'
  /** An earlier session ended before its user heard of it, or another tab has it on its way. */
  | 'cut off'
  /** The service has refused it (`doOnce`). The same press sends a new request. */
  | 'refused'
  /** The user knows how it has ended (`settle`). The same press sends a new request. */
  | 'settled';

/** How long a request is `lost` before the user is told that nobody knows. */
export const LONGEST_LOOK = 10_000;

/** How long a service may be at work on a request that nobody waits for any more, in milliseconds. */
export const LONGEST_WORK = 300_000;

/** By session and key. The next session knows only what is stored: whether the user has heard of the loss. */
const stages = new Map<string, Stage>();
const changes = createListeners<string>();

/** Hears the key of each request that comes to another stage. */
export const followStages = changes.add;

const stageOf = (key: string) => stages.get(accessToken.session.id + key);

function moveTo(key: string, stage: Stage, { id } = accessToken.session) {
  if (!['refused', 'settled'].includes(stages.get(id + key) ?? '')) stages.set(id + key, stage);
  changes.tell(key);
}

type Session = typeof accessToken.session;

/** To the last one leads `settle`. */
export const setStage: (key: string, stage: Exclude<Stage, 'settled'>, session?: Session) => void = moveTo;

/** The user wonders what has become of it, as nobody knows. */
export const isInDoubt = (key: string) => ['sent again', 'lost', 'doubted'].includes(stageOf(key) ?? '');

/** It has gone through, as the app knows by now. */
export const isDone = (key: string) => ['shown', 'settled'].includes(stageOf(key) ?? '');

/** The same are new requests from now on. */
export function settleWhere(isMeant: (one: StoredRequest, name: string) => boolean) {
  const keys: string[] = [];
  changeStored((all) => {
    for (const [name, one] of Object.entries(all)) {
      if (!isMeant(one, name)) continue;
      keys.push(one.key);
      delete all[name];
    }
  });
  keys.forEach((key) => moveTo(key, 'settled'));
  return keys.length > 0;
}

/**
 * The user knows how it has ended: the same press is a new request from now on. Should that get lost too, it isn't taken
 * for the `entry` that a list has of this one.
 */
export function settle(key: string, entry?: ToldSuccess) {
  const isNews = settleWhere((one) => one.key === key);
  if (isNews && entry) noteToldSuccess(entry);
  moveTo(key, 'settled'); // a full phone has stored nothing
}

/** A request that changes something. */
export type Change = Pick<StoredRequest, 'endpoint' | 'once' | 'fingerprint' | 'hasPassword'> & {
  /** What tells it from others of its endpoint. */
  content: string;
  /** Others of its endpoint don't undo it. */
  adds?: boolean;
};

/** The request leaves now, under this key: that of the same one before, unless this is settled or a day old. */
export function takeKey({ content, adds, fingerprint, ...change }: Change) {
  const owner = currentOwner();
  const name = hashOf(owner, change.endpoint, content);
  const last = readStored()[name];
  const earlier = isKeyKnown(last) ? last : undefined;
  const now = serviceTime();
  const { key, firstSentAt } = earlier ?? { key: createUUID(), firstSentAt: now };
  // Should the app be ended now. The service may also be at work on an earlier try.
  const latestDoneAt = Math.max(now, earlier?.latestDoneAt ?? now);
  // They may be undone by this one, and then the same content is a new request.
  settleWhere((one) => one.key !== key && !one.once && !(adds && one.endpoint === change.endpoint));
  const session = accessToken.session.id;
  changeStored((all) => {
    all[name] = {
      ...change,
      fingerprint: fingerprint && hashOf(fingerprint),
      key,
      firstSentAt,
      latestDoneAt,
      owner,
      session,
    };
  });
  setStage(key, isInDoubt(key) ? 'sent again' : 'sent');
  return { key, firstSentAt, latestDoneAt, isRepeat: Boolean(earlier), isUnread: earlier?.isUnread };
}

/** The user's requests that aren't settled, also those on their way: to these endpoints, or to any. */
export const unsettledRequests = (...endpoints: string[]) =>
  Object.values(readStored())
    .filter((one) => isOwn(one) && !one.isUnread && (!endpoints.length || endpoints.includes(one.endpoint)))
    .map((one) => ({
      ...one,
      stage: stageOf(one.key) ?? (one.isUserTold ? 'doubted' : 'cut off'),
    }));

export type UnsettledRequest = ReturnType<typeof unsettledRequests>[number];
