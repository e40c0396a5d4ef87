import { call, delay, put, race } from 'typed-redux-saga';
import type { KeptAnswer } from '#/app/start/refetch';
import { AppActions } from '#/core/app/appSlice';
import type { Workflow } from '#/core/workflow/watch';

/** For each endpoint that reads, the changes of what it reads: those on their way, and all that have begun or ended. */
const changesOf = new Map<string, { running: number; steps: number }>();

let waiting: (() => void)[] = [];

function note(names: readonly string[], change: 1 | -1 | 0) {
  for (const name of names) {
    const { running, steps } = changesOf.get(name) ?? { running: 0, steps: 0 };
    changesOf.set(name, { running: running + change, steps: steps + 1 });
  }
  const told = waiting;
  waiting = [];
  told.forEach((tell) => tell());
}

/** The service has told by itself what these endpoints read: an answer from before that is out of date. */
export const outdate = (...names: KeptAnswer[]) => note(names, 0);

const isChanging = (name: string) => Boolean(changesOf.get(name)?.running);

async function untilUnchanged(name: string) {
  while (isChanging(name)) await new Promise<void>((resolve) => waiting.push(resolve));
}

/** An upload may last for minutes. */
const TIMEOUT = 3000;
const MAX_TIMES = 3;

/**
 * An answer from before the end of a change would undo what the user has just done. So a request that reads leaves after
 * that, and once more if another change has come between.
 */
function* read<Answer>(name: string, send: () => Promise<Answer>): Workflow<Answer> {
  for (let time = 1; ; time++) {
    if (isChanging(name)) yield* race({ unchanged: call(untilUnchanged, name), late: delay(TIMEOUT) });
    const steps = changesOf.get(name)?.steps;
    const answer = (yield* call(send)) as Answer;
    if (changesOf.get(name)?.steps === steps || time === MAX_TIMES) return answer;
  }
}

/** Sends a request, and tells what it has changed: after every outcome, for a "no" may answer an unnoticed repeat. */
export function* sendInOrder<Answer>(
  name: string,
  changes: readonly KeptAnswer[] | undefined,
  send: () => Promise<Answer>,
): Workflow<Answer> {
  if (!changes) return yield* read(name, send);
  note(changes, 1);
  // The service goes on with it when nobody waits any more.
  const sent = send().finally(() => note(changes, -1));
  const [outcome] = yield* call(() => Promise.allSettled([sent]));
  yield* put(AppActions.refetch(changes));
  if (outcome.status === 'rejected') throw outcome.reason;
  return outcome.value;
}
