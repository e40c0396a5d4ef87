import { sha256 } from '@noble/hashes/sha2.js';
import { deviceStore } from '#/platform/keyValueStore';
import { createUUID } from '#/core/text/createUUID';

const STORED_UNDER = 'api/unsettled';
const OWNER = 'api/unsettledOf';
/** Services forget their keys too. */
const LIFETIME = 24 * 60 * 60 * 1000;

/** A request that has left, first at the moment `since`, and whose outcome isn't known. */
type Unsettled = { endpoint: string; key: string; since: number };

function read(): Record<string, Unsettled> {
  try {
    const all = JSON.parse(deviceStore.get(STORED_UNDER) ?? '{}') as Record<string, Unsettled>;
    return Object.fromEntries(Object.entries(all).filter(([, { since }]) => Date.now() - since < LIFETIME));
  } catch {
    return {};
  }
}

function store(name: string, text: string) {
  try {
    deviceStore.set(name, text);
  } catch {
    // A full phone: a key then lasts for its one request only.
  }
}

/** The user may end an app that hangs, and send the same again in the next one. */
function change(change: (all: Record<string, Unsettled>) => void) {
  const all = read();
  change(all);
  store(STORED_UNDER, JSON.stringify(all));
}

/** What is asked for may hold names and amounts, so it is stored in a form that tells nothing. */
const nameOf = (endpoint: string, content: string) =>
  Array.from(sha256(new TextEncoder().encode(endpoint + content)).slice(0, 16), (byte) =>
    byte.toString(16).padStart(2, '0'),
  ).join('');

type Failure = { status?: number; response?: object; code?: number; isUnconfirmed?: boolean };

/** gRPC's codes for a call that was cancelled, failed on its way, or was given up. */
const SILENT_CODES = [1, 2, 4, 13, 14, 15];

/** Neither silence nor a failing server tells whether the service has done it, nor does a "yes" that can't be read. */
function isUndecided({ status = 500, response, code }: Failure) {
  if (code !== undefined) return SILENT_CODES.includes(code);
  return status >= 500 || (status < 400 && !response);
}

/** Nobody has looked at the key yet, so this says nothing of what went under it before. */
const isTurnedAway = ({ status, code }: Failure) => status === 401 || status === 429 || code === 16 || code === 8;

/**
 * Sends what the service must do once only, under a key by which it can tell a repeat from a new request. An HTTP
 * client repeats by itself when a connection dies early, and so does a user who got no answer: until there is one, the
 * same content goes under the same key.
 */
export async function doOnce<Answer>(
  endpoint: string,
  content: string,
  send: (key: string) => Promise<Answer>,
  isTold = true,
): Promise<Answer> {
  const name = nameOf(endpoint, content);
  const earlier = read()[name];
  const { key, since } = earlier ?? { key: createUUID(), since: Date.now() };
  change((all) => {
    all[name] = { endpoint, key, since };
  });
  const settle = () =>
    change((all) => {
      // A late answer says nothing of a new request with the same content.
      if (all[name]?.key === key) delete all[name];
    });
  try {
    const answer = await send(key);
    settle();
    return answer;
  } catch (failure) {
    const isOpen = isUndecided(failure as Failure) || (earlier && isTurnedAway(failure as Failure));
    if (isOpen) (failure as Failure).isUnconfirmed = isTold;
    else settle();
    throw failure;
  }
}

/** What was sent before that moment has been seen to be done: the same content is a new request from now on. */
export const settleUntil = (moment: number, endpoints: string[]) =>
  change((all) => {
    for (const [name, { endpoint, since }] of Object.entries(all)) {
      if (since <= moment && endpoints.includes(endpoint)) delete all[name];
    }
  });

export function forgetUnsettled() {
  deviceStore.delete(OWNER);
  deviceStore.delete(STORED_UNDER);
}

/**
 * Another user's requests are others, also with the same content. Who only signs in again, as after a session that has
 * ended, still gets no second payment out of a second press.
 */
export function forgetUnsettledOfOthers(userId: unknown) {
  const owner = nameOf('', String(userId));
  if (deviceStore.get(OWNER) === owner) return;
  forgetUnsettled();
  store(OWNER, owner);
}
