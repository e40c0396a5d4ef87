import type { Action } from '@reduxjs/toolkit';
import type { RequestMark } from '#/core/store/actionSet';
import type { FetchResult } from '#/core/store/fetchState';
import { outcomesOf } from '#/core/store/requestActions';
import type { EndpointHandler } from './Api';
import { endpointSagaCreator, type EndpointSagaOptions } from './endpointSagaCreator';
import type { FailureAction } from './handleError';

type Outcomes<Name extends string, Result> = Record<`${Name}Success`, (data: FetchResult<Result>) => Action> &
  Record<`${Name}Fail` | `${Name}Error`, FailureAction>;

type Options<Body, Result> = Omit<EndpointSagaOptions<Body, Result>, 'endpoint'> & {
  /** The same action is its `reloadAction`. */
  isReloaded?: true;
};

/** Makes the workflow of an action set's request from its endpoint: `requestSaga(BalanceActions, 'refresh', getBalance)`. */
export function requestSaga<const Name extends string, Body, Result = Body extends { result: infer R } ? R : unknown>(
  actions: Outcomes<Name, Result>,
  name: Name,
  endpoint: EndpointHandler<Body>,
  { isReloaded, ...options }: Options<Body, Result> = {},
) {
  const reloadAction = isReloaded && (actions as unknown as Record<Name, () => Action & RequestMark>)[name];
  const outcomes = outcomesOf(actions, name as never) as Partial<typeof options>;
  return endpointSagaCreator<Body, Result>({ endpoint, ...outcomes, reloadAction, ...options });
}
