import type { Action } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';
import { selectIsOnline } from '#/core/app/appSelectors';
import type { Reject, Resolve } from '#/core/store/fetchState';
import type { Workflow } from '#/core/workflow/watch';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import type { Answer, EndpointHandler, RequestData } from './Api';
import type { EndpointSagaOptions } from './endpointSagaCreator';
import { getOfflineQueue } from './offlineQueue';
import { request } from './request';
import type { Base64Photo } from './sendForm';
import { serve } from './serving';

export type ImageUpload = Base64Photo & {
  /** The request function's data, such as path parameters. */
  params?: RequestData;
};

type UploadAction<Result> = { data: ImageUpload; resolve?: Resolve<Result>; reject?: Reject };

type UploadOptions<Result> = Pick<
  EndpointSagaOptions<Answer<Result>, Result>,
  'reloadAction' | 'fail' | 'error' | 'fallbackMessage' | 'analyticsSuccessEvent'
> & {
  /** Only its address and headers are used: the photo travels in a form of its own. */
  endpoint: EndpointHandler<Answer<Result>>;
  success?: (data: { data: Result }) => Action;
  extractResult?: (answer: Answer<Result>) => Result;
  analyticsGenerator?: (result: Result, data: ImageUpload) => Workflow<unknown>;
  successSaga?: (result: Result, data: ImageUpload) => Workflow<unknown>;
};

export function* successProcessing<Result>({
  endpoint,
  data,
  extractResult = ({ result }) => result,
  resolve,
  ...options
}: Omit<UploadOptions<Result>, 'reloadAction'> & { data: ImageUpload; resolve: Resolve<Result> }) {
  const file = { name: data.fileName, base64: data.data };
  const result = extractResult(yield* call(request<Answer<Result>>, endpoint, data.params, { file }));

  if (options.analyticsGenerator) yield* call(options.analyticsGenerator, result, data);
  if (options.analyticsSuccessEvent) yield* call(AnalyticsService.sendEvent, options.analyticsSuccessEvent);
  if (options.success) yield* put(options.success({ data: result }));
  if (options.successSaga) yield* call(options.successSaga, result, data);
  resolve(result);
}

/** Makes the workflow that serves one photo upload, as `endpointSagaCreator` does for other requests. */
export function endpointImageSagaCreator<Result = unknown>(options: UploadOptions<Result>) {
  const { endpoint, reloadAction } = options;

  return function* endpointImageSaga({ data, resolve = () => {}, reject }: UploadAction<Result>) {
    function* send() {
      if (reloadAction && !(yield* select(selectIsOnline()))) getOfflineQueue().push(reloadAction);
      yield* call(successProcessing<Result>, { ...options, data, resolve });
    }
    const extraInfo = { module: 'endpointImageSagaCreator', ...endpoint.endpointInfo };
    yield* serve({ reject }, send, { ...options, extraInfo });
  };
}
