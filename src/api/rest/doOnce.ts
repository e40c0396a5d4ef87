import { sha256 } from '@noble/hashes/sha2.js';
import { appState } from '#/platform/appState';
import { deviceStore } from '#/platform/keyValueStore';
import { createUUID } from '#/core/text/createUUID';
import { accessToken } from '../token/accessToken';

const STORED_UNDER = 'api/unsettled';
const OWNER = 'api/unsettledOf';
const TOLD = 'api/lastTold';
const SECOND = 1000;
const MINUTE = 60 * SECOND;
/** Services forget their keys too. */
const DAY = 24 * 60 * MINUTE;
/** Who was offline for days still hears of what got lost. */
const WEEK = 7 * DAY;
/** As long as somebody who got no answer goes on trying. */
const MOMENT = 10 * MINUTE;
/** How long the app may look for what a request has done before it tells the user that nobody knows. */
export const LONGEST_LOOK = 10 * SECOND;

/** A request that changes something. */
export type Change = {
  endpoint: string;
  /** What tells it from others of its endpoint. */
  content: string;
  /** The user hears when it may have been done, and looks before sending it again. */
  isTold: boolean;
  /** Others of its endpoint don't undo it. */
  adds?: boolean;
  /** What the app recognises it by in a list of what has been done. */
  effect?: string;
  hasPassword?: boolean;
};

/** One that has left, first at the moment `since`, and whose outcome isn't known. */
type Unsettled = Pick<Change, 'endpoint' | 'isTold' | 'effect' | 'hasPassword'> & {
  key: string;
  since: number;
  /** Another user's requests are others, also with the same content. */
  owner: string;
  /** When the connection, or the patience, last came to an end. */
  lostAt?: number;
  /** The user has been told that it may have been done. */
  isHeard?: boolean;
  /** The user has been told to look whether it has been done. */
  isLookedFor?: boolean;
};

const isYounger = (age: number, { since }: Unsettled) => Date.now() - since < age;
const isAlive = (one: Unsettled) => isYounger(one.isTold ? WEEK : MOMENT, one);

/** From a name in the phone's storage a password could be guessed, so these are known to this run only. */
let withPassword: [string, Unsettled][] = [];

function load<Value>(name: string): [string, Value][] {
  try {
    return Object.entries(JSON.parse(deviceStore.get(name) ?? '{}'));
  } catch {
    return [];
  }
}

const read = () =>
  Object.fromEntries([...load<Unsettled>(STORED_UNDER), ...withPassword].filter(([, one]) => isAlive(one)));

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
  withPassword = Object.entries(all).filter(([, one]) => one.hasPassword);
  store(STORED_UNDER, JSON.stringify(Object.fromEntries(Object.entries(all).filter(([, one]) => !one.hasPassword))));
}

/** What is asked for may hold names and amounts, so it is stored in a form that tells nothing. */
const nameOf = (...parts: string[]) =>
  Array.from(sha256(new TextEncoder().encode(parts.join(''))).slice(0, 16), (byte) =>
    byte.toString(16).padStart(2, '0'),
  ).join('');

const currentOwner = () => deviceStore.get(OWNER) ?? '';

/** Who has signed in. What others have sent waits for them, and who signs in again gets no second payment either. */
export const setKeyOwner = (userId: unknown) => store(OWNER, nameOf(String(userId)));

type Failure = { status?: number; response?: { body?: unknown }; code?: number; isUnconfirmed?: boolean; key?: string };

/** gRPC's codes for a call that was cancelled, failed on its way, or was given up. */
const SILENT_CODES = [1, 2, 4, 13, 14, 15];

/** Neither silence nor a failing server tells whether the service has done it, nor does a "yes" that can't be read. */
function isUndecided({ status = 500, response, code }: Failure) {
  if (code !== undefined) return SILENT_CODES.includes(code);
  return status >= 500 || (status < 400 && !response);
}

/** Nobody has looked at the key yet, so this says nothing of what went under it before. */
const isTurnedAway = ({ status = 0, response, code = 0 }: Failure) =>
  [401, 429].includes(status) || [8, 16].includes(code) || (status >= 400 && !response?.body);

/** In the background the user hears of nothing, and the system may end the app there. */
function onceInFront(note: () => unknown) {
  if (appState.current !== 'background') return note();
  const stop = appState.subscribe((state) => {
    if (state === 'background') return;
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
  { endpoint, content, isTold, adds, effect, hasPassword }: Change,
  send: (key: string) => Promise<Answer>,
): Promise<Answer> {
  const owner = currentOwner();
  const name = nameOf(owner, endpoint, content);
  const last = read()[name];
  const earlier = last && isYounger(DAY, last) ? last : undefined;
  const { key, since } = earlier ?? { key: createUUID(), since: Date.now() };
  const { session } = accessToken;
  /** After a logout nobody hears of the answer. */
  const isHeardOf = () => session === accessToken.session;
  clearTimeout(hearing.get(name));
  change((all) => {
    for (const [other, one] of Object.entries(all)) {
      // It may be undone by this one, and then the same content is a new request.
      if (!one.isTold && !(adds && one.endpoint === endpoint)) delete all[other];
    }
    all[name] = { endpoint, isTold, effect: effect && nameOf(effect), hasPassword, key, since, owner };
  });
  // A late answer says nothing of a new request with the same content.
  const ifOpen = (note: (all: Record<string, Unsettled>) => void) =>
    change((all) => {
      if (all[name]?.key === key) note(all);
    });
  const settle = () => ifOpen((all) => delete all[name]);
  onTheirWay.push(key);
  try {
    const answer = await send(key);
    const hear = () => {
      if (!isHeardOf()) return;
      settle();
      if (effect) noteTold(effect, (answer as { body?: { serverDateTime?: string } }).body?.serverDateTime);
    };
    if (isTold) onceInFront(hear);
    else settle();
    return answer;
  } catch (failure) {
    const isOpen = isUndecided(failure as Failure) || (earlier && isTurnedAway(failure as Failure));
    if (!isOpen) settle();
    else if (isTold) {
      Object.assign(failure as Failure, { isUnconfirmed: true, key });
      ifOpen((all) => (all[name]!.lostAt = Date.now()));
      // A browser that closes the app breaks its requests off first, and then nobody reads of it.
      const hear = () => isHeardOf() && ifOpen((all) => (all[name]!.isHeard = true));
      onceInFront(() => hearing.set(name, setTimeout(hear, LONGEST_LOOK + SECOND)));
    }
    throw failure;
  } finally {
    onTheirWay.splice(onTheirWay.indexOf(key), 1);
  }
}

/**
 * What was sent before that moment, with this content if there is one, has been seen to be done: the same is a new request
 * from now on.
 */
export const settleUntil = (moment: number, endpoints: string[], content?: string) =>
  change((all) => {
    for (const [name, { endpoint, since, owner }] of Object.entries(all)) {
      if (since > moment || !endpoints.includes(endpoint) || owner !== currentOwner()) continue;
      if (content === undefined || name === nameOf(owner, endpoint, content)) delete all[name];
    }
  });

/** Lists may tell whole seconds only. */
export const isSince = (date: number, since: number) => date > since - SECOND;

/** The user has been told, at this time of the service's, that something with this effect has been done. */
export function noteTold(effect: string, serverDateTime?: string) {
  if (!serverDateTime) return;
  const recent = load<string>(TOLD).filter(([, time]) => Date.parse(serverDateTime) - Date.parse(time) < WEEK);
  const name = nameOf(currentOwner(), effect) + serverDateTime;
  store(TOLD, JSON.stringify({ ...Object.fromEntries(recent), [name]: serverDateTime }));
}

type Shown = { effect: string; date: number };

/**
 * What a list shows beyond that. Each time that the user was told accounts for one entry: the last with that effect up
 * to then. The newest come first, and their moments are on a clock that is ahead of the service's by the offset.
 */
export function withoutTold<Entry extends Shown>(shown: Entry[], offset: number) {
  const told = load<string>(TOLD);
  return shown.filter(({ effect, date }) => {
    const name = nameOf(currentOwner(), effect);
    const index = told.findIndex(([one, time]) => one.startsWith(name) && isSince(Date.parse(time) + offset, date));
    if (index >= 0) told.splice(index, 1);
    return index < 0;
  });
}

const openOnes = () =>
  Object.values(read()).filter(({ effect, owner }) => effect !== undefined && owner === currentOwner());

/** The open ones that a list shows. Of several that are alike it can't tell which, until it shows them all. */
function openAmong(shown: Shown[], isOfTime: (date: number, one: Unsettled) => boolean) {
  const open = openOnes();
  const seen = open.length ? shown.map(({ effect, date }) => ({ effect: nameOf(effect), date })) : [];
  const isShown = (one: Unsettled) =>
    seen.filter(({ effect, date }) => effect === one.effect && isOfTime(date, one)).length >=
    open.filter(({ effect }) => effect === one.effect).length;
  return open.filter(isShown);
}

/** Answers whether there was any. */
function settleIf(isSettled: (one: Unsettled) => boolean) {
  let isAny = false;
  change((all) => {
    for (const [name, one] of Object.entries(all)) if (isSettled(one)) isAny = delete all[name];
  });
  return isAny;
}

/** As `settleUntil`, for the one whose failure has this key, and no other that may have been done. */
export const settleFailed = (key?: string) => settleIf((one) => one.key === key);

export const keysOf = (shown: Shown[]) =>
  openAmong(shown, (date, { since }) => isSince(date, since)).map(({ key }) => key);

/** As `settleUntil`, for what the user sees in a list. Gives what the list tells of them. */
export function settleShown<Entry extends Shown>(shown: Entry[]) {
  const settled = openAmong(shown, (date, { since }) => isSince(date, since));
  if (settled.length) settleIf(({ key }) => settled.some((one) => one.key === key));
  return shown.filter(({ effect, date }) =>
    settled.some((one) => one.effect === nameOf(effect) && isSince(date, one.since)),
  );
}

/** Whether there is something with an effect of which the user knows no more than that it may have been done. */
export const hasLost = () => openOnes().some(({ isHeard }) => isHeard);

/**
 * Those that a list shows, each with its key, although nobody looks at it: only what was done as they were sent counts.
 */
export const findLost = <Entry extends Shown>(shown: Entry[]) =>
  openAmong(
    shown,
    (date, { isHeard, since, lostAt = since }) =>
      Boolean(isHeard) && isSince(date, since) && date < lostAt + LONGEST_LOOK,
  ).map(({ key, effect }) => ({ ...shown.find((entry) => nameOf(entry.effect) === effect)!, key }));

/** Those of an endpoint that are on their way no more, and whose outcome isn't known. */
export const lostOnes = (endpoint: string) =>
  Object.values(read())
    .filter((one) => one.endpoint === endpoint && one.owner === currentOwner() && !onTheirWay.includes(one.key))
    .map((one) => ({ ...one, lostAt: one.lostAt ?? one.since }));

export const noteLookedFor = (key: string) =>
  change((all) => {
    for (const one of Object.values(all)) if (one.key === key) one.isLookedFor = true;
  });

/** The bag shows what has become of them, so nobody hears of them before it is there. */
const SCAN = 'preScanMulti';

/** Whether the user's last session ended before they heard what had become of a request. Says so once. */
export function wasCutOff({ isScan = false } = {}): boolean {
  const cutOff = ({ endpoint, isTold, isHeard, since, owner }: Unsettled) =>
    isTold &&
    !isHeard &&
    since < accessToken.session.began &&
    owner === currentOwner() &&
    (endpoint === SCAN) === isScan;
  const isAny = Object.values(read()).some(cutOff);
  if (isAny)
    change((all) =>
      Object.values(all)
        .filter(cutOff)
        .forEach((one) => (one.isHeard = true)),
    );
  return isAny;
}

export function forgetUnsettled() {
  deviceStore.delete(OWNER);
  deviceStore.delete(STORED_UNDER);
  deviceStore.delete(TOLD);
}
