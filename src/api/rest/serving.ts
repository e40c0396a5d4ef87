import { call } from 'typed-redux-saga';
import type { Reject, Resolve } from '#/core/store/fetchState';
import { outcomesOf, type RequestName } from '#/core/store/requestActions';
import type { Workflow } from '#/core/workflow/watch';
import { handleError, type FailureAction, type HandleErrorOptions } from './handleError';

/** How a failure is told: to the slice, to the user and in the reports. */
export type FailureOptions = Pick<HandleErrorOptions, 'fallbackMessage' | 'unconfirmedMessage' | 'extraInfo'> & {
  fail?: FailureAction;
  error?: FailureAction;
};

type ServedAction<Data, Result> = { data: Data; resolve?: Resolve<Result>; reject?: Reject };

/**
 * Takes a request's steps: its caller gets what they return, and what they throw goes to `handleError`. Gives what they
 * return too, or false after a failure.
 */
export function* serve<Result>(
  { resolve, reject }: Partial<ServedAction<unknown, Result>>,
  steps: () => Workflow<Result>,
  { fail: failAction, error: errorAction, ...told }: FailureOptions,
) {
  try {
    const result = yield* steps();
    resolve?.(result);
    return result;
  } catch (err) {
    yield* call(handleError, { ...told, err, failAction, errorAction, reject });
    return false;
  }
}

type DataOf<Creator extends FailureAction> = ReturnType<Creator> extends { data: infer Data } ? Data : undefined;

/**
 * Makes the workflow of an action set's request from its steps: `serving(BagActions, 'leaveBag', function* (data) { … })`.
 * Unless it is told otherwise, it fails with the actions of that name, and reports call it `leaveBagSaga`.
 */
export const serving = <Actions extends Record<string, FailureAction>, const Name extends RequestName<Actions>, Result>(
  actions: Actions,
  name: Name,
  steps: (data: DataOf<Actions[Name]>) => Workflow<Result>,
  failureOptions?: FailureOptions | ((data: DataOf<Actions[Name]>) => FailureOptions),
) =>
  function* (action: ServedAction<DataOf<Actions[Name]>, Result>) {
    const usual = { ...outcomesOf(actions, name), extraInfo: { module: `${name}Saga` } };
    const own = typeof failureOptions === 'function' ? failureOptions(action.data) : failureOptions;
    return yield* serve(action, () => steps(action.data), { ...usual, ...own });
  };
