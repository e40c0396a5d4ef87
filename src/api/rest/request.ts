import { call, put, select } from 'typed-redux-saga';
import { selectIsOnline } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import type { EndpointHandler, RequestData } from './Api';
import type { ApiResponse } from './ApiRequest';
import type { RequestFailure } from './RequestFailure';
import { sendForm, type UploadForm } from './sendForm';

export const NO_INTERNET_CONNECTION = 'NO_INTERNET_CONNECTION';

/** As `request`, with the answer's status and headers. */
export function* requestResponse<Body>(
  endpoint: EndpointHandler<Body>,
  data?: RequestData,
  { etag, form }: { etag?: string | null; form?: UploadForm } = {},
) {
  if (!(yield* select(selectIsOnline()))) throw new Error(NO_INTERNET_CONNECTION);
  try {
    return (yield* call(async () =>
      form ? sendForm(endpoint(data), form) : endpoint(data, etag),
    )) as ApiResponse<Body>;
  } catch (failure) {
    if ((failure as RequestFailure).isUnconfirmed)
      yield* put(AppActions.requestUnconfirmed(endpoint.endpointInfo.name));
    throw failure;
  }
}

/**
 * The one way of all workflows to the service. Gives a good answer, sound in all that the endpoint promises. What it
 * throws, also for a "no", is for `handleError`.
 */
export function* request<Body>(endpoint: EndpointHandler<Body>, data?: RequestData, form?: UploadForm) {
  return (yield* requestResponse(endpoint, data, { form })).body;
}
