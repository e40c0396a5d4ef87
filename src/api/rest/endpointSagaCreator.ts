import type { Action } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';
import type { RootState } from '#/app/reducers';
import { selectIsOnline } from '#/core/app/appSelectors';
import type { RequestMark } from '#/core/store/actionSet';
import type { FetchResult, Reject, Resolve } from '#/core/store/fetchState';
import type { Workflow } from '#/core/workflow/watch';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import type { AnalyticsEvent } from '#/services/analytics/events';
import type { EndpointHandler, RequestData } from './Api';
import type { ApiResponse } from './ApiRequest';
import { getOfflineQueue } from './offlineQueue';
import { requestResponse } from './request';
import { serve, type FailureOptions } from './serving';

/** An asynchronous action as its slice's creator makes it. */
export type ServedAction<Result = never> = { data?: object; resolve?: Resolve<Result>; reject?: Reject };

export type EndpointSagaOptions<Body, Result> = Omit<FailureOptions, 'extraInfo'> & {
  endpoint: EndpointHandler<Body>;
  /** Queued while the phone is offline, to load the same data later. A request, whose answer the queue can see. */
  reloadAction?: () => Action & RequestMark;
  success?: (data: FetchResult<Result>) => Action;
  /** Plain function or workflow; by default the answer's `result`. */
  extractResult?: (response: ApiResponse<Body>, data?: RequestData) => Result | Workflow<Result>;
  analyticsSuccessEvent?: AnalyticsEvent;
  analyticsGenerator?: (result: Result, data?: RequestData) => Workflow<unknown>;
  /** The stored etag of the data that is loaded again. */
  etagSelector?: () => (state: RootState) => string | null;
  successSaga?: (result: Result, data?: RequestData) => Workflow<unknown>;
};

type SuccessRun<Body, Result> = Pick<
  EndpointSagaOptions<Body, Result>,
  'endpoint' | 'extractResult' | 'analyticsGenerator' | 'analyticsSuccessEvent' | 'success' | 'successSaga'
> & { data?: RequestData; etagHash?: string | null; resolve: Resolve<Result> };

const resultOf = <Body, Result>({ body }: ApiResponse<Body>) => (body as { result?: Result }).result as Result;

export function* successProcessing<Body, Result>(run: SuccessRun<Body, Result>) {
  const { endpoint, data, etagHash: etag, extractResult = resultOf<Body, Result>, success } = run;
  const response = yield* call(requestResponse<Body>, endpoint, data, { etag });
  const result = (yield* call(extractResult, response, data)) as Result;

  if (success) yield* put(success({ data: result, etag: response.header.etag, isChanged: response.status !== 304 }));
  if (run.analyticsGenerator) yield* call(run.analyticsGenerator, result, data);
  if (run.analyticsSuccessEvent) yield* call(AnalyticsService.sendEvent, run.analyticsSuccessEvent);
  if (run.successSaga) yield* call(run.successSaga, result, data);
  run.resolve(result, data);
}

/** Makes the workflow that serves one asynchronous action with one request. */
export function endpointSagaCreator<Body, Result = Body extends { result: infer R } ? R : unknown>(
  options: EndpointSagaOptions<Body, Result>,
) {
  const { endpoint, reloadAction, etagSelector } = options;

  return function* endpointSaga(action: ServedAction<Result> = {}) {
    const { resolve = () => {}, reject } = action;
    const isOnline = yield* select(selectIsOnline());

    function* ask() {
      const { etag, ...rest } = (action.data ?? {}) as RequestData;
      const hasEtag = Object.hasOwn(action.data ?? {}, 'etag');
      const stored = !hasEtag && etagSelector ? yield* select(etagSelector()) : null;
      const etagHash = hasEtag ? (etag as string | null) : stored;

      if (!isOnline && reloadAction) getOfflineQueue().push(reloadAction);
      yield* call(successProcessing<Body, Result>, { ...options, data: action.data && rest, etagHash, resolve });
    }
    const extraInfo = { module: 'endpointSagaCreator', ...endpoint.endpointInfo };
    yield* serve({ reject }, ask, { ...options, extraInfo });
  };
}
