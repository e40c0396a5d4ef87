import type { ApiResponse } from './rest/ApiRequest';

/** A failure as it may arrive: of a REST request, an upload, a gRPC call or a workflow's own step. */
export type Failure = {
  message?: string;
  stack?: string;
  status?: number;
  response?: ApiResponse;
  /** gRPC's status, which `handleError` is given as `status`. */
  code?: number;
  isGrpcErrors?: boolean;
  /** In milliseconds: the time limit that was exceeded. */
  timeout?: number;
  /** A page of something on the way, in place of the service’s answer. */
  isProxyPage?: boolean;
  /** The same went out before under the same key, and a page came in place of its answer. */
  isRepeat?: boolean;
  /** The service may have done what must be done once only. */
  isUnconfirmed?: boolean;
  /** For `settle`, should that turn out to be so. */
  key?: string;
  /** When it has first left, in the service's time. */
  firstSentAt?: number;
  /** The service may still be doing it. */
  mayBeAtWork?: boolean;
};
