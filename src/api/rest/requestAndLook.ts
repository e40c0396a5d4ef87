import { delay, put, select, take } from 'typed-redux-saga';
import { selectIsOnline } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import type { Workflow } from '#/core/workflow/watch';
import type { EndpointHandler, RequestData } from './Api';
import { settle } from './doOnce';
import type { Failure } from './handleError';
import { lookInTime } from './lookInTime';
import { request } from './request';
import { isUnanswered } from './RequestFailure';
import type { UploadForm } from './sendForm';

type Lost = Failure & { key: string; since: number };

/**
 * Finds out what has become of a request without an answer. It gives what to go on with if it is done, false if it isn't,
 * and nothing if nobody can tell.
 */
type Look<Sight> = (failure: Lost) => Workflow<Sight | false | undefined>;

const PAUSE = 1000;

/** A service that was only late may be at work still, and the network that took the answer may soon be back. */
function* lookAgain<Sight>(look: Look<Sight>, failure: Lost): Workflow<Sight | false | undefined> {
  for (;;) {
    if (!(yield* select(selectIsOnline()))) yield* take(AppActions.setIsOnline.type);
    try {
      const sight = yield* look(failure);
      if (sight || !failure.timeout) return sight;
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
      // What was fetched anew at the time limit may have come too early.
      if (failure.timeout) yield* put(AppActions.serviceChanged(endpoint.endpointInfo.changes ?? []));
      return sight;
    }
    // The user may simply try again.
    if (sight === false) failure.isUnconfirmed = false;
    throw failure;
  }
}
