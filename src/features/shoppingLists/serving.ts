import { call } from 'typed-redux-saga';
import { handleError } from '#/api/rest/handleError';
import type { Reject, Resolve } from '#/core/store/fetchState';
import type { Workflow } from '#/core/workflow/watch';
import { ShoppingListActions } from './shoppingListSlice';

type Actions = typeof ShoppingListActions;
type RequestName = { [Name in keyof Actions]: `${Name}Fail` extends keyof Actions ? Name : never }[keyof Actions];

export type DataOf<Name extends RequestName> = ReturnType<Actions[Name]>['data'];

type Served<Data, Result> = { data: Data; resolve?: Resolve<Result>; reject?: Reject };

/** The fail and error actions of a request. */
export const failuresOf = (name: RequestName) => ({
  fail: ShoppingListActions[`${name}Fail`],
  error: ShoppingListActions[`${name}Error`],
});

/** Makes a workflow of its steps: the caller gets what they return, and what they throw fails the named request. */
export const serving = <Data, Result>(module: string, name: RequestName, steps: (data: Data) => Workflow<Result>) =>
  function* serve({ data, resolve, reject }: Served<Data, Result>) {
    try {
      const result = yield* steps(data);
      resolve?.(result);
    } catch (err) {
      const { fail, error } = failuresOf(name);
      yield* call(handleError, { err, failAction: fail, errorAction: error, reject, extraInfo: { module } });
    }
  };
