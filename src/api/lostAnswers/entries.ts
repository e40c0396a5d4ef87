import { serviceTime } from '#/core/time/serviceClock';
import type { UnsettledRequest } from './stages';
import { currentOwner, hashOf, load, writeText, TOLD_SUCCESSES, WEEK, type StoredRequest } from './stored';

/*
 * Lists of what has been done tell neither keys nor contents, but kinds and amounts, which make a fingerprint. So each
 * success that the user has been told of accounts for one entry, and only another one can be what got lost. All moments
 * are the service's.
 */

type Entry = { fingerprint: string; date: number };

/** The entry of a request whose answer got lost. */
export type FoundEntry = Entry & { key: string };

const SECOND = 1000;

/** Lists may tell whole seconds only. */
export const isSince = (date: number, firstSentAt: number) => date > firstSentAt - SECOND;

export const hasFingerprint = (one: StoredRequest, fingerprint: string) => one.fingerprint === hashOf(fingerprint);

/** Now, unless there is a date. */
export type ToldSuccess = Partial<Entry> & Pick<Entry, 'fingerprint'>;

/** The user has been told, at this time, that something with this fingerprint has been done. */
export function noteToldSuccess({ fingerprint, date = serviceTime() }: ToldSuccess) {
  const recent = load<string>(TOLD_SUCCESSES).filter(([, time]) => date - Date.parse(time) < WEEK);
  const time = new Date(date).toISOString();
  const name = hashOf(currentOwner(), fingerprint) + time;
  writeText(TOLD_SUCCESSES, JSON.stringify({ ...Object.fromEntries(recent), [name]: time }));
}

/** What no noted success accounts for. Each accounts for one entry: the last with that fingerprint up to then. */
function unaccounted<One extends Entry>(entries: One[]) {
  const successes = load<string>(TOLD_SUCCESSES);
  return entries.filter(({ fingerprint, date }) => {
    const name = hashOf(currentOwner(), fingerprint);
    const index = successes.findIndex(([one, time]) => one.startsWith(name) && isSince(Date.parse(time), date));
    if (index >= 0) successes.splice(index, 1);
    return index < 0;
  });
}

/**
 * Those of these requests that a list shows to be done, each as its key and an entry of its own: one from no later than so
 * many milliseconds after its answer got lost.
 */
export function findEntries<One extends Entry>(lost: UnsettledRequest[], entries: One[], longestDelay = Infinity) {
  const left = lost.length ? unaccounted([...entries].sort((a, b) => b.date - a.date)).reverse() : [];
  // What was lost first has the fewest to choose from.
  const inOrder = [...lost].sort((a, b) => a.latestDoneAt - b.latestDoneAt);
  return inOrder.flatMap((one): (One & FoundEntry) | [] => {
    const index = left.findIndex(
      ({ fingerprint, date }) =>
        isSince(date, one.firstSentAt) && date < one.latestDoneAt + longestDelay && hasFingerprint(one, fingerprint),
    );
    return index < 0 ? [] : { ...left.splice(index, 1)[0]!, key: one.key };
  });
}
