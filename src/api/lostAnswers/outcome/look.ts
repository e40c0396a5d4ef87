import { all, call, delay, put, race, select, take } from 'typed-redux-saga';
import { selectIsOnline } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { retryPauses } from '#/core/workflow/retryPauses';
import type { Workflow } from '#/core/workflow/watch';
import type { Failure } from '../../Failure';
import type { EndpointHandler, RequestData } from '../../rest/Api';
import { answerListeners } from '../../rest/readAnswer';
import { request } from '../../rest/request';
import { isUnanswered } from '../../rest/RequestFailure';
import type { UploadForm } from '../../rest/sendForm';
import type { FoundEntry } from '../entries';
import { LONGEST_LOOK, settle, type UnsettledRequest } from '../stages';

/* Ways to find out what has become of a request whose answer got lost. What to look at is for the caller to say. */

/** Gives nothing when something else answers in the service's place, or nobody. */
function* tryLook<Sight>(look: () => Workflow<Sight>): Workflow<Sight | undefined> {
  try {
    return yield* look();
  } catch {
    return undefined;
  }
}

/** Looks once. Gives nothing when nobody can tell in time. */
export function* lookInTime<Sight>(look: () => Workflow<Sight>): Workflow<Sight | undefined> {
  return (yield* race({ sight: call(tryLook, look), late: delay(LONGEST_LOOK) })).sight as Sight | undefined;
}

const nextAnswer = () =>
  new Promise<void>((resolve) => {
    const stop = answerListeners.add(() => {
      stop();
      resolve();
    });
  });

/** Looks as soon as the service answers again, whatever it is asked, until a look gives something. */
export function* lookWhenAnswered<Sight>(look: () => Workflow<Sight | undefined>): Workflow<Sight> {
  for (const pauses = retryPauses(); ;) {
    yield* all([call(nextAnswer), delay(pauses.next().value)]);
    const sight = yield* tryLook(look);
    if (sight !== undefined) return sight;
  }
}

/** The same, but for a first look at once. */
export function* lookUntilSeen<Sight>(look: () => Workflow<Sight | undefined>): Workflow<Sight> {
  return (yield* tryLook(look)) ?? (yield* lookWhenAnswered(look));
}

type Lost = Failure & { key: string; firstSentAt: number };

/** Gives what to go on with if the request is done, false if it isn't, and nothing if nobody can tell. */
type Look<Sight> = (failure: Lost) => Workflow<Sight | false | undefined>;

const PAUSE = 1000;

/** A service that was only late may be at work still, and the network that took the answer may soon be back. */
function* lookAgain<Sight>(look: Look<Sight>, failure: Lost): Workflow<Sight | false | undefined> {
  for (;;) {
    if (!(yield* select(selectIsOnline()))) yield* take(AppActions.setIsOnline.type);
    try {
      const sight = yield* look(failure);
      if (sight || !failure.mayBeAtWork) return sight;
    } catch (error) {
      // The phone notices only later that its network has gone.
      if (!isUnanswered(error as Failure)) throw error;
    }
    yield* delay(PAUSE);
  }
}

/** As `request`, for what must be done once only: when no answer comes, the app looks before the user has to. */
export function* requestAndLook<Body, Sight = Body>(
  endpoint: EndpointHandler<Body>,
  data: RequestData,
  look: Look<Sight>,
  form?: UploadForm,
): Workflow<Body | Sight> {
  try {
    return yield* request(endpoint, data, form);
  } catch (error) {
    const failure = error as Lost;
    if (!failure.isUnconfirmed) throw failure;
    const sight = yield* lookInTime(() => lookAgain(look, failure));
    if (sight) {
      settle(failure.key);
      // What was fetched anew with the failure may have come too early.
      if (failure.mayBeAtWork) yield* put(AppActions.refetch(endpoint.endpointInfo.changes ?? []));
      return sight;
    }
    // The user may simply try again.
    if (sight === false) failure.isUnconfirmed = false;
    throw failure;
  }
}

/** Finds those of the meant requests that a list shows to be done. */
type Find = (isMeant: (one: UnsettledRequest) => boolean) => Workflow<FoundEntry[]>;

/** Looks into one list after the other: `requestAndLook(createReceipt, data, foundBy(findArrivals))`. */
export const foundBy = (...lists: Find[]): Look<true> =>
  function* ({ key }) {
    for (const find of lists) {
      const [found] = yield* find((one) => one.key === key);
      if (!found) continue;
      settle(key, found);
      return true;
    }
    return undefined; // whether it may still be done, nobody can tell
  };
