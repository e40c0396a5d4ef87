import { select } from 'typed-redux-saga';
import type { RootState } from '#/app/reducers';
import { selectIsOnline } from '#/core/app/appSelectors';
import type { findDone } from '../lostAnswers/outcome/findDone';
import type { EndpointHandler, RequestData } from './Api';
import type { ApiResponse } from './ApiRequest';
import { sendInOrder } from './sendInOrder';
import type { RequestFailure } from './RequestFailure';
import { sendForm, type UploadForm } from './sendForm';

export const NO_INTERNET_CONNECTION = 'NO_INTERNET_CONNECTION';

/** Looks whether a request that has failed is done after all. Without it, what has failed stays so. */
export const afterFailure: { findDone?: typeof findDone } = {};

/** As `request`, with the answer's status and headers. */
export function* requestResponse<Body>(
  endpoint: EndpointHandler<Body>,
  data?: RequestData,
  { etag, form }: { etag?: string | null; form?: UploadForm } = {},
) {
  if (!(yield* select(selectIsOnline()))) throw new Error(NO_INTERNET_CONNECTION);
  const before: RootState = yield* select();
  async function send(): Promise<ApiResponse<Body>> {
    try {
      return await (form ? sendForm(endpoint(data), form) : endpoint(data, etag));
    } catch (failure) {
      const done = await afterFailure.findDone?.(endpoint, data ?? {}, failure as RequestFailure, before);
      if (done) return done;
      throw failure;
    }
  }
  const { name, changes } = endpoint.endpointInfo;
  return yield* sendInOrder(name, changes, send);
}

/**
 * The one way of all workflows to the service. Gives a good answer, sound in all that the endpoint promises. What it
 * throws, also for a "no", is for `handleError`.
 */
export function* request<Body>(endpoint: EndpointHandler<Body>, data?: RequestData, form?: UploadForm) {
  return (yield* requestResponse(endpoint, data, { form })).body;
}
