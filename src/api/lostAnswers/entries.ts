import { serviceTime } from '#/core/time/serviceClock';
import { currentOwner, load, nameOf, store, TOLD, WEEK, type Stored } from './stored';

/*
 * Lists of what has been done tell neither keys nor contents, but effects: kinds and amounts. So each success that the user
 * has been told of accounts for one entry, and only another one can be what got lost. All moments are the service's.
 */

type Entry = { effect: string; date: number };

/** The entry of a request whose answer got lost. */
export type Found = Entry & { key: string };

const SECOND = 1000;

/** Lists may tell whole seconds only. */
export const isSince = (date: number, since: number) => date > since - SECOND;

export const hasEffect = (one: Stored, effect: string) => one.effect === nameOf(effect);

/** What a request that got lost may have brought. */
export const canBeOf = (one: Stored, { effect, date }: Entry) => isSince(date, one.since) && hasEffect(one, effect);

/** Now, unless there is a date. */
export type Told = Partial<Entry> & Pick<Entry, 'effect'>;

/** The user has been told, at this time, that something with this effect has been done. */
export function noteTold({ effect, date = serviceTime() }: Told) {
  const recent = load<string>(TOLD).filter(([, time]) => date - Date.parse(time) < WEEK);
  const time = new Date(date).toISOString();
  const name = nameOf(currentOwner(), effect) + time;
  store(TOLD, JSON.stringify({ ...Object.fromEntries(recent), [name]: time }));
}

/**
 * What a list shows beyond that, the newest first. Each time that the user was told accounts for one entry: the last with
 * that effect up to then.
 */
export function withoutTold<One extends Entry>(entries: One[]) {
  const told = load<string>(TOLD);
  return entries.filter(({ effect, date }) => {
    const name = nameOf(currentOwner(), effect);
    const index = told.findIndex(([one, time]) => one.startsWith(name) && isSince(Date.parse(time), date));
    if (index >= 0) told.splice(index, 1);
    return index < 0;
  });
}
