export type SubmissionErrors = {
  /** The message for the user; empty when there is none. */
  _error: string;
  /** The server's field errors, else the message. */
  errorFull: unknown;
  errorCode: string | null | undefined;
  errorExtra?: unknown;
  /** The service or the app has judged it, and would refuse it again. */
  isFinal?: boolean;
  /** Of a request that may have gone through. */
  key?: string;
  /** The phone had no network, so it is out of date when there is one. */
  isOffline?: boolean;
};

/** What a caller's `reject` receives; forms show `errors._error` as their own error. */
export class FormSubmissionError extends Error {
  override name = 'FormSubmissionError';

  constructor(readonly errors: SubmissionErrors) {
    super(errors._error);
  }
}
