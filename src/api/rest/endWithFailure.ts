import { call, put } from 'typed-redux-saga';
import { handleError, type HandleErrorOptions } from './handleError';
import { Refusal } from './Refusal';

/** Tells the caller and the slice why their request has failed; all but the app's own refusals go through `handleError`. */
export function* endWithFailure(options: HandleErrorOptions) {
  const { err, failAction, reject } = options;
  if (!(err instanceof Refusal)) {
    yield* call(handleError, options);
    return;
  }
  if (failAction) yield* put(failAction(err.answer));
  reject?.(err.answer);
}
