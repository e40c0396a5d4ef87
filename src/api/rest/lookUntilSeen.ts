import { all, call, delay } from 'typed-redux-saga';
import type { Workflow } from '#/core/workflow/watch';
import { retryPauses } from '#/core/workflow/retryPauses';
import { createListeners } from '#/platform/shared/listeners';

const answers = createListeners<void>();

/** The service itself has answered, whatever it was asked. */
export const noteAnswered = () => answers.tell();

const nextAnswer = () =>
  new Promise<void>((resolve) => {
    const stop = answers.add(() => {
      stop();
      resolve();
    });
  });

/** A look at the service. It gives nothing, or throws, when nobody can tell. */
type Look<Sight> = () => Workflow<Sight | undefined>;

/** Looks as soon as the service answers again, whatever it is asked, until that shows what has become of a request. */
export function* lookOnceAnswered<Sight>(look: Look<Sight>): Workflow<Sight> {
  for (const pauses = retryPauses(); ;) {
    yield* all([call(nextAnswer), delay(pauses.next().value)]);
    try {
      const sight = yield* look();
      if (sight !== undefined) return sight;
    } catch {
      // Something else still answers in its place, or nobody.
    }
  }
}

/** The same, but for a first look at once. */
export function* lookUntilSeen<Sight>(look: Look<Sight>): Workflow<Sight> {
  try {
    const sight = yield* look();
    if (sight !== undefined) return sight;
  } catch {
    // The next network may be better.
  }
  return yield* lookOnceAnswered(look);
}
