import type { ApiEnvelope } from './Api';
import type { ApiResponse, RequestFailure } from './ApiRequest';

/** The answer's `result`. One that says no with a good status is thrown like a failed request, for `handleError`. */
export function acceptedResult<Result>(response: ApiResponse<ApiEnvelope<Result>>): Result {
  const { status, body } = response;
  if (body.success || status === 304) return body.result as Result;
  const failure: RequestFailure = new Error(body.error ?? 'The service has refused the request');
  throw Object.assign(failure, { status, response });
}
