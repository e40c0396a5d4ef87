import { select } from 'typed-redux-saga';
import { selectIsOnline } from '#/core/app/appSelectors';
import type { EndpointHandler, RequestData } from './Api';
import type { ApiResponse } from './ApiRequest';
import { carry } from './carry';
import { sendForm, type UploadForm } from './sendForm';

export const NO_INTERNET_CONNECTION = 'NO_INTERNET_CONNECTION';

/** As `request`, with the answer's status and headers. */
export function* requestResponse<Body>(
  endpoint: EndpointHandler<Body>,
  data?: RequestData,
  { etag, form }: { etag?: string | null; form?: UploadForm } = {},
) {
  if (!(yield* select(selectIsOnline()))) throw new Error(NO_INTERNET_CONNECTION);
  const { name, changes } = endpoint.endpointInfo;
  return yield* carry(name, changes, async (): Promise<ApiResponse<Body>> =>
    form ? sendForm(endpoint(data), form) : endpoint(data, etag),
  );
}

/**
 * The one way of all workflows to the service. Gives a good answer, sound in all that the endpoint promises. What it
 * throws, also for a "no", is for `handleError`.
 */
export function* request<Body>(endpoint: EndpointHandler<Body>, data?: RequestData, form?: UploadForm) {
  return (yield* requestResponse(endpoint, data, { form })).body;
}
