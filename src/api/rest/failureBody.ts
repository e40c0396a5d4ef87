import type { ApiEnvelope } from './Api';
import type { RequestFailure } from './RequestFailure';

/** What the service answered, read from the failure that an error action carries. */
export const failureBody = (error: unknown) =>
  (error as RequestFailure | null | undefined)?.response?.body as ApiEnvelope | undefined;
