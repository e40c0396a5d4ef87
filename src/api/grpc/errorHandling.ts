import { call, put } from 'typed-redux-saga';
import { GRPC_ERROR_CODES } from '#/core/constants';
import type { Reject } from '#/core/store/fetchState';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import type { Failure } from '../Failure';
import { handleError } from '../rest/handleError';
import type { GrpcEndpointRules } from './endpoints';
import type { OutcomeAction } from './GrpcRun';

const { HANDLE_ALL_MANUALLY, SUCCESS } = GRPC_ERROR_CODES;

/** A call's closing status, or whatever a step has thrown. */
type Ending = Pick<Failure, 'message' | 'isUnconfirmed' | 'key'> & {
  code?: number | string;
  detail?: string;
  details?: unknown;
};

/** Ends a call that did not bring what was asked. The caller is told more than once. */
export function* errorHandling(
  errorAction: OutcomeAction,
  failAction: OutcomeAction,
  reject: Reject,
  failure: unknown,
  rules?: GrpcEndpointRules,
) {
  try {
    const { code, detail, details, message = detail, isUnconfirmed, key } = failure as Ending;
    const status = Number(code);
    const errorCodes = rules?.errorCodes ?? [];
    const extraInfo = rules && { name: rules.method };

    if (errorCodes.includes(status) || errorCodes.includes(HANDLE_ALL_MANUALLY)) {
      yield* put(errorAction({ error: failure }));
      if (status !== SUCCESS) {
        const report = {
          type: 'grpc_error_errorHandling',
          title: code,
          error: detail,
          isGrpcErrors: true,
          ...extraInfo,
        };
        yield* call(AnalyticsService.sendEvent, ANALYTICS_EVENTS.ERROR, report);
      }
      reject();
      return;
    }
    const err = { code: failure, status, errorData: details, isGrpcErrors: true, message, isUnconfirmed, key };
    yield* call(handleError, { err, failAction, errorAction, reject, extraInfo });
    reject();
    yield* put(errorAction({ error: failure }));
  } catch (raised) {
    yield* put(failAction({ error: raised }));
    reject();
  }
}
