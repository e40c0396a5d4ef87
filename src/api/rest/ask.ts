import { call } from 'typed-redux-saga';
import type { ApiEnvelope, EndpointHandler, RequestData } from './Api';
import type { RequestFailure } from './ApiRequest';
import { Refusal } from './Refusal';
import { waitForRenewal } from './waitForRenewal';

/** Gives the service's answer, also one without success. */
export function* answerOf<Body extends ApiEnvelope>(endpoint: EndpointHandler<Body>, data?: RequestData) {
  yield* call(waitForRenewal);
  const { body } = yield* call(async () => endpoint(data));
  return body;
}

/** Gives the service's answer; what it throws, also for one without success, is for `endWithFailure`. */
export function* ask<Body extends ApiEnvelope>(endpoint: EndpointHandler<Body>, data?: RequestData) {
  const body = yield* answerOf(endpoint, data);
  if (!body.success) throw new Refusal(undefined);
  return body;
}

/** The service has judged the request, and says no. */
export const isRefused = (failure: unknown) => (failure as RequestFailure | undefined)?.status === 400;
