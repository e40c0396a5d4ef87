import { OutsideFailure } from '#/services/crashReports/OutsideFailure';
import type { Failure } from '../Failure';

/** What a failed request rejects with: an answer, a time limit, or neither when the connection was lost. */
export type RequestFailure = Error & Failure;

export const CONNECTION_LOST = 'Request has been terminated';

export const requestFailure = (message: string, fields: Partial<RequestFailure> = {}): RequestFailure =>
  Object.assign(new OutsideFailure(message), fields);

export const timedOut = (limit: number) => requestFailure(`Timeout of ${limit}ms exceeded`, { timeout: limit });

export const connectionLost = (cause: unknown) => requestFailure(`${CONNECTION_LOST}: ${(cause as Error).message}`);

/** The service has judged the request, and says no. */
export function isRefused(failure: unknown) {
  const { status, response } = Object(failure) as RequestFailure;
  return status === 400 && Boolean(response?.body);
}

/** No answer has come: the connection broke, or time ran out. */
export const isUnanswered = ({ timeout, message }: Failure) => Boolean(timeout || message?.includes(CONNECTION_LOST));
