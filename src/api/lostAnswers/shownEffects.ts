import { serviceTime } from '#/core/time/serviceClock';
import {
  currentOwner,
  isOwn,
  load,
  LONGEST_LOOK,
  nameOf,
  readUnsettled,
  store,
  TOLD,
  WEEK,
  type Unsettled,
} from './stored';

/*
 * Lists of what has been done tell neither keys nor contents, but effects: kinds and amounts. All moments are the service's.
 */

const SECOND = 1000;

type Shown = { effect: string; date: number };

/** Lists may tell whole seconds only. */
export const isSince = (date: number, since: number) => date > since - SECOND;

/** The user has been told, at this time, that something with this effect has been done. */
export function noteTold(effect: string, serverDateTime = new Date(serviceTime()).toISOString()) {
  const recent = load<string>(TOLD).filter(([, time]) => Date.parse(serverDateTime) - Date.parse(time) < WEEK);
  const name = nameOf(currentOwner(), effect) + serverDateTime;
  store(TOLD, JSON.stringify({ ...Object.fromEntries(recent), [name]: serverDateTime }));
}

/**
 * What a list shows beyond that, the newest first. Each time that the user was told accounts for one entry: the last with
 * that effect up to then.
 */
export function withoutTold<Entry extends Shown>(shown: Entry[]) {
  const told = load<string>(TOLD);
  return shown.filter(({ effect, date }) => {
    const name = nameOf(currentOwner(), effect);
    const index = told.findIndex(([one, time]) => one.startsWith(name) && isSince(Date.parse(time), date));
    if (index >= 0) told.splice(index, 1);
    return index < 0;
  });
}

const openOnes = () => Object.values(readUnsettled()).filter((one) => one.effect !== undefined && isOwn(one));

/** Whether there is something with an effect of which the user knows no more than that it may have been done. */
export const hasLost = (endpoints?: string[]) =>
  openOnes().some(({ endpoint, isHeard }) => isHeard && (!endpoints || endpoints.includes(endpoint)));

/**
 * The open ones that a list shows, each as its key and its entry. Of several that are alike it can't tell which, until it
 * shows them all.
 */
export function findShown<Entry extends Shown>(
  shown: Entry[],
  isMeant: (date: number, one: Unsettled) => boolean = () => true,
) {
  const open = openOnes();
  const seen = open.length ? shown.map((entry) => ({ ...entry, name: nameOf(entry.effect) })) : [];
  return open.flatMap((one) => {
    const alike = open.filter(({ effect }) => effect === one.effect);
    const entries = seen.filter(
      ({ name, date }) => name === one.effect && isSince(date, one.since) && isMeant(date, one),
    );
    return entries.length < alike.length ? [] : { ...entries[alike.indexOf(one)]!, key: one.key };
  });
}

/** The same, although nobody looks at the list: only what was done as they were sent counts. */
export const findLost = <Entry extends Shown>(shown: Entry[]) =>
  findShown(shown, (date, { isHeard, since, lostAt = since }) => Boolean(isHeard) && date < lostAt + LONGEST_LOOK);
