import { Cancelled } from '#/core/workflow/Cancelled';
import { formatMessage, type TextDescriptor } from '#/i18n/messages';
import type { SubmissionErrors } from './FormSubmissionError';
import { SERVER_NOT_AVAILABLE, UNCONFIRMED } from './handleError';
import { NO_INTERNET_CONNECTION } from './request';

/** Why a request has not come about. `Extra` names what else the service tells with this request's refusals. */
export type RefusalReading<Extra = unknown> = {
  /** A logout or a newer request has ended it: nothing went wrong, and nothing is shown. */
  isCancelled: boolean;
  /** The service is in trouble, and its popup has said so. */
  isServiceDown: boolean;
  /** It may have gone through after all. */
  isUnconfirmed: boolean;
  /** The phone had no network. Who shows this lets it go when there is one. */
  isOffline: boolean;
  /** It was judged, and would be refused again. Any other failure, such as a lost connection, is worth a new try. */
  isFinal: boolean;
  /** Fit for the user, or empty: never a program's error text or a bare code. */
  message: string;
  /** The service's longer explanation, with its heading. */
  title?: string;
  text?: string;
  code?: string;
  /** Of the request, if it may have gone through. Also for a user who has left, and was told of it elsewhere. */
  key?: string;
  /** By the name of the form's field. */
  fieldErrors: Record<string, unknown>;
  extra: Partial<Extra>;
};

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

function toText(value: unknown) {
  if (typeof value === 'string') return value || undefined;
  return isRecord(value) && 'id' in value ? formatMessage(value as TextDescriptor) : undefined;
}

/** Whoever sends over gRPC hears of it by this error. */
const isUnsent = (rejection: unknown) => rejection instanceof Error && rejection.message === NO_INTERNET_CONNECTION;

/** The one way for a screen to read what `reject` has been given, whichever workflow gave it. */
export function readRefusal<Extra = unknown>(rejection: unknown): RefusalReading<Extra> {
  const errors: Partial<SubmissionErrors> =
    isRecord(rejection) && isRecord(rejection.errors)
      ? rejection.errors
      : { _error: rejection instanceof Error ? '' : toText(rejection) };
  const message = toText(errors._error) ?? '';
  const code = errors.errorCode ?? undefined;
  const extra = isRecord(errors.errorExtra) ? errors.errorExtra : {};
  return {
    isCancelled: rejection instanceof Cancelled,
    isServiceDown: code === SERVER_NOT_AVAILABLE,
    isUnconfirmed: code === UNCONFIRMED,
    isOffline: Boolean(errors.isOffline) || isUnsent(rejection),
    isFinal: Boolean(errors.isFinal),
    message: message === code ? '' : message,
    title: toText(extra.title),
    text: toText(extra.text),
    code,
    key: rejection instanceof Cancelled ? readRefusal(rejection.cause).key : errors.key,
    fieldErrors: isRecord(errors.errorFull) ? errors.errorFull : {},
    extra: extra as Partial<Extra>,
  };
}
