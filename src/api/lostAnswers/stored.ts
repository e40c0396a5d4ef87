import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { serviceTime } from '#/core/time/serviceClock';
import { deviceStore } from '#/platform/keyValueStore';

const STORED_UNDER = 'api/unsettled';
const OWNER = 'api/unsettledOf';
export const TOLD_SUCCESSES = 'api/lastTold';
const MINUTE = 60_000;
/** Services forget their keys too. */
const DAY = 24 * 60 * MINUTE;
/** Who was offline for days still hears of what got lost. */
export const WEEK = 7 * DAY;
/** As long as somebody who got no answer goes on trying. */
const MOMENT = 10 * MINUTE;

/** A request that changes something, has left, and isn't settled. All moments are the service's. */
export type StoredRequest = {
  endpoint: string;
  /** By which the service can tell a repeat from a new request. */
  key: string;
  /** When it has first left. */
  firstSentAt: number;
  /** When the service had done it, or never would. */
  latestDoneAt: number;
  /** Another user's requests are others, also with the same content. */
  owner: string;
  /** In which it has last left. */
  session: string;
  /** It must be done once only: the user hears when it may have been done, and looks before sending it again. */
  once: boolean;
  /** The user has been told of the loss. */
  isUserTold?: boolean;
  /** Nobody has looked at it, as it seems. The service may still have it: an HTTP client repeats by itself. */
  isUnread?: boolean;
  /** What the app recognises it by in a list of what has been done. */
  fingerprint?: string;
  hasPassword?: boolean;
};

/** What is asked for may hold names and amounts, so it is stored in a form that tells nothing. */
export const hashOf = (...parts: string[]) => bytesToHex(sha256(utf8ToBytes(parts.join(''))).slice(0, 16));

const isWithin = (time: number, since: number) => serviceTime() - since < time;

export const isKeyKnown = (one: StoredRequest | undefined) => one !== undefined && isWithin(DAY, one.firstSentAt);

/** Who was told to try later may do so again and again, and means the same until the last try is ten minutes old. */
const isKept = ({ once, isUnread, firstSentAt, latestDoneAt }: StoredRequest) =>
  isUnread ? isWithin(MOMENT, latestDoneAt) : isWithin(once ? WEEK : MOMENT, firstSentAt);

export function load<Value>(name: string): [string, Value][] {
  try {
    return Object.entries(JSON.parse(deviceStore.get(name) ?? '{}'));
  } catch {
    return [];
  }
}

export function writeText(name: string, text: string) {
  try {
    deviceStore.set(name, text);
  } catch {
    // A full phone: a key then lasts for its one request only.
  }
}

/** From a name in the phone's storage a password could be guessed, so these are known to this run only. */
let withPassword: [string, StoredRequest][] = [];

/** By a name that stands for owner, endpoint and content. */
export const readStored = () =>
  Object.fromEntries([...load<StoredRequest>(STORED_UNDER), ...withPassword].filter(([, one]) => isKept(one)));

/** The user may end an app that hangs, and send the same again in the next one. */
export function changeStored(change: (all: Record<string, StoredRequest>) => void) {
  const all = readStored();
  change(all);
  withPassword = Object.entries(all).filter(([, one]) => one.hasPassword);
  writeText(
    STORED_UNDER,
    JSON.stringify(Object.fromEntries(Object.entries(all).filter(([, one]) => !one.hasPassword))),
  );
}

export const updateStored = (key: string, changes: Partial<StoredRequest>) =>
  changeStored((all) => {
    for (const one of Object.values(all)) if (one.key === key) Object.assign(one, changes);
  });

/** Who has signed in. What others have sent waits for them, and who signs in again gets no second payment either. */
export const setKeyOwner = (userId: unknown) => writeText(OWNER, hashOf(String(userId)));

export const currentOwner = () => deviceStore.get(OWNER) ?? '';

export const isOwn = ({ owner }: StoredRequest) => owner === currentOwner();

export function forgetUnsettled() {
  deviceStore.delete(OWNER);
  deviceStore.delete(STORED_UNDER);
  deviceStore.delete(TOLD_SUCCESSES);
}
