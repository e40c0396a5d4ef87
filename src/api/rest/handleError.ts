import type { Action } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';
import type { RootState } from '#/app/reducers';
import { AppActions } from '#/core/app/appSlice';
import {
  selectNetworkDetails,
  selectShowCheckNetworkPopup,
  selectShowMaintenancePopup,
  selectShowTokenExpiredPopup,
} from '#/core/app/appSelectors';
import type { Reject } from '#/core/store/fetchState';
import { selectIsFailureSilent } from '#/core/store/phases';
import { UserActions } from '#/core/user/userSlice';
import { Cancelled } from '#/core/workflow/Cancelled';
import messages, { apiErrors, formatMessage, type TextDescriptor } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS, type AnalyticsEvent } from '#/services/analytics/events';
import type { Failure } from '../Failure';
import { setStage } from '../lostAnswers/stages';
import { verdictOf } from '../lostAnswers/verdictOf';
import type { ApiEnvelope } from './Api';
import { checkOnline } from './checkOnline';
import { FormSubmissionError, type SubmissionErrors } from './FormSubmissionError';
import { Refusal } from './Refusal';
import { CONNECTION_LOST } from './RequestFailure';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each slice types its own fail and error creators
export type FailureAction = (...failure: any[]) => Action;

export type HandleErrorOptions = {
  err: unknown;
  /** Called with the server's field errors or message, its error code and its extra information. */
  failAction?: FailureAction;
  /** Called with the failure itself. */
  errorAction?: FailureAction;
  reject?: Reject;
  /** Shown when neither a text nor a popup says why. */
  fallbackMessage?: TextDescriptor;
  /** Shown when nobody knows whether the service has done it. */
  unconfirmedMessage?: TextDescriptor;
  analyticInfo?: AnalyticsEvent;
  /** Fields for the report, such as the module's name. */
  extraInfo?: Record<string, unknown>;
};

const GRPC_UNAUTHENTICATED = 16;
const GRPC_FIRST_SERVER_CODE = 12;
/** Comes in place of a text when a popup has told the user already. */
export const SERVER_NOT_AVAILABLE = 'server_not_available';
/** The code of a refusal that may be none: the request may have gone through. */
export const UNCONFIRMED = 'unconfirmed';

const BLOCKED = ['user_blocked', 'account_deviceuid_blocked'];

/** The service has locked this user or this phone out, of which a popup tells. */
export const isBlocked = ({ status, response }: Failure) =>
  status === 400 && BLOCKED.includes((response?.body as ApiEnvelope | undefined)?.error_code ?? '');

type FormErrorFields = Partial<Omit<SubmissionErrors, '_error'>> & { errorStr?: string };

export const formError = ({ errorStr = '', errorFull = '', errorCode = null, ...others }: FormErrorFields) =>
  new FormSubmissionError({ _error: errorStr, errorFull, errorCode, ...others });

/** Rejects the caller first, then lets the slice know. */
export function* formRejectionError(
  errorAction: FailureAction | undefined,
  reject: Reject,
  err: unknown,
  fields: FormErrorFields,
) {
  reject(formError(fields));
  if (errorAction) yield* put(errorAction(err));
}

type Report = { title?: string; type?: string | null; extra: object; extraInfo: object };
type Told = Partial<Omit<Report, 'extraInfo'>>;

export function sendAnalyticsError(
  event: AnalyticsEvent,
  err: Failure,
  { title, type = null, extra, extraInfo }: Report,
) {
  void AnalyticsService.sendEvent(event.eventName, {
    title: title || err.message,
    type,
    stack: err.stack,
    statusCode: err.status,
    ...extra,
    ...extraInfo,
  });
}

/**
 * The one place where a failed call to the service becomes what the user and the rest of the app see. The first
 * case that fits decides.
 */
export function* handleError(options: HandleErrorOptions) {
  if (options.err instanceof Cancelled) return options.reject?.(options.err);
  if (options.err instanceof Refusal) {
    options.reject?.(options.err.answer);
    if (options.failAction) yield* put(options.failAction(options.err.answer));
    return;
  }
  const { failAction, errorAction, reject = () => {}, analyticInfo = ANALYTICS_EVENTS.ERROR } = options;
  const { fallbackMessage = messages.app.form.error.unknown, extraInfo = {} } = options;
  const err = (Object(options.err) === options.err ? options.err : { message: String(options.err) }) as Failure;
  const status = err.status ?? NaN;

  const isOnline = yield* call(checkOnline, true);
  const networkInfo = yield* select(selectNetworkDetails());
  const rejectWith = (fields: FormErrorFields = {}) =>
    call(formRejectionError, errorAction, reject, err, { errorExtra: { networkInfo }, ...fields });

  const report = (info: object, told?: Told) =>
    sendAnalyticsError(analyticInfo, err, { extra: { networkInfo }, ...told, extraInfo: { ...extraInfo, ...info } });

  function* noNetwork(type: string) {
    yield* put(AppActions.setStatusCheckNetworkPopup(true));
    err.message = formatMessage(messages.app.app.check.internetConnection);
    yield* rejectWith({ isOffline: !isOnline });
    report({ type, origin: 'FE' });
  }

  if (err.isUnconfirmed) {
    if (err.key) setStage(err.key, 'doubted');
    // A popup would say "try again" on top of this.
    const errorStr = formatMessage(options.unconfirmedMessage ?? messages.app.form.error.unconfirmed);
    yield* rejectWith({ errorStr, errorCode: UNCONFIRMED, key: err.key });
    report({ origin: 'FE' }, { type: UNCONFIRMED });
    return;
  }

  if (!isOnline || err.timeout) {
    yield* noNetwork(err.timeout ? 'timeout' : 'not_online');
    return;
  }

  if ((status === 400 || status === 401) && !err.isProxyPage && extraInfo.module === 'renewTokenSaga') {
    yield* put(AppActions.setStatusTokenExpiredPopup(true));
    void AnalyticsService.sendEvent(analyticInfo, {
      type: 'token_expired',
      statusCode: 401,
      ...extraInfo,
      origin: 'BE',
    });
    // Last, for it ends this worker too. It leads to the welcome screen.
    yield* put(UserActions.logout());
    return;
  }

  if (err.isGrpcErrors ? status === GRPC_UNAUTHENTICATED : status === 401) {
    // When the renewal has failed, its popup says why.
    const popups = [selectShowMaintenancePopup(), selectShowCheckNetworkPopup(), selectShowTokenExpiredPopup()];
    const isTold = yield* select((state: RootState) => popups.some((isShown) => isShown(state)));
    yield* rejectWith(isTold ? {} : { errorStr: formatMessage(fallbackMessage) });
    return;
  }

  if (err.message?.includes(CONNECTION_LOST)) {
    yield* noNetwork('request_has_been_terminated');
    return;
  }

  if (status >= (err.isGrpcErrors ? GRPC_FIRST_SERVER_CODE : 500)) {
    const isSilent = errorAction && (yield* select(selectIsFailureSilent(errorAction(err))));
    if (!isSilent) yield* put(AppActions.setStatusMaintenancePopup(true));
    yield* rejectWith({ errorStr: SERVER_NOT_AVAILABLE, errorCode: SERVER_NOT_AVAILABLE });
    const told = { title: SERVER_NOT_AVAILABLE, type: SERVER_NOT_AVAILABLE };
    report({ origin: 'BE', isGrpcErrors: err.isGrpcErrors }, told);
    return;
  }

  const body = err.response?.body as ApiEnvelope | undefined;
  if (!body) {
    yield* rejectWith({ errorStr: formatMessage(fallbackMessage) });
    report({ origin: 'FE', extra_type: 'unexpected_error' });
    return;
  }

  const { errors, error, error_code: errorCode, extra_info } = body;
  const errorExtra = extra_info ?? {};
  const isFinal = verdictOf(err) === 'refused' && Boolean(errors || error || errorCode || extra_info);
  if (isBlocked(err)) yield* put(AppActions.setStatusUserBlockedPopup(true));
  if (status === 400 && errorCode === 'social_login_empty_email') {
    yield* put(AppActions.setStatusSocialEmptyEmailPopup(true));
  }
  const errorStr = serverMessage(wordsOf(body), errorCode, fallbackMessage);
  const errorFull = Object.keys(errors ?? {}).length ? errors : errorStr;
  if (failAction) yield* put(failAction(errorFull, errorCode, errorExtra));
  yield* rejectWith({ errorStr, errorFull, errorCode, errorExtra, isFinal });
  report({ origin: 'BE' }, { title: errorStr, type: errorCode, extra: errorExtra });
}

const textsIn = (fields: object) =>
  Object.values(fields)
    .flat()
    .filter((text) => typeof text === 'string' && text.trim())
    .join('\n');

/** What a refusal says. Some services have a list or an object in place of a text, or a text in place of the fields'. */
export const wordsOf = ({ error, errors = {} }: Partial<ApiEnvelope> = {}) =>
  textsIn([error]) || textsIn(typeof errors === 'string' ? [errors] : errors);

function serverMessage(error: string | undefined, errorCode: string | undefined, fallback: TextDescriptor): string {
  const known: Record<string, TextDescriptor | undefined> = apiErrors;
  const descriptor = (errorCode && known[errorCode]) || (error && known[error]);
  if (descriptor) return formatMessage(descriptor);
  return error && error !== errorCode ? error : formatMessage(fallback);
}

/** Lets screens and other code outside workflows hand over a failure. */
export function* handleErrorSaga({ options }: ReturnType<typeof AppActions.requestHandleError>) {
  yield* call(handleError, options);
}
