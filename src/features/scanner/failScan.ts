import { call, put } from 'typed-redux-saga';
import type { ApiEnvelope } from '#/api/rest/Api';
import type { RequestFailure } from '#/api/rest/RequestFailure';
import { AppActions } from '#/core/app/appSlice';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { GRPC_ERROR_CODES } from '#/core/constants';
import type { Reject } from '#/core/store/fetchState';
import messages, { formatMessage } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { handleError } from '#/api/rest/handleError';
import { Refusal } from '#/api/rest/Refusal';
import { ScannerActions2 } from './scannerSlice';
import type { ScanRequest } from './scanRequest';

/** The classifier's word for a photo doesn't hold. */
const TOKEN_ERRORS = ['scan_jwt_token_is_not_valid', 'scan_code_no_exist_in_jwt'];

export function* failScan(err: unknown, { items, code_type, type }: ScanRequest, reject?: Reject) {
  const { response } = err as RequestFailure;
  const errorData = response?.body as ApiEnvelope | undefined;
  const error = errorData?.error_code;

  if (error === 'scans_over_month_limit') yield* put(AppActions.setScansLimitReached(true));
  if (error === 'already_scan_interval') {
    const message = formatMessage(messages.app.scanner.errors.already_scan_interval);
    yield* put(AppNotificationActions.addNotification({ message, icon: 'info', type: 'error', autoClose: true }));
  }
  if (error && TOKEN_ERRORS.includes(error)) {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.BARCODELESS_SCANNING_SERVER_ERRORS, {
      mode: 'barcodeless',
      error,
    });
  }

  const isUnknownProduct = type === 'ml_recognition' && error === 'code_not_found';
  const code = GRPC_ERROR_CODES.PRODUCT_MISSING_IN_BO;
  yield* call(handleError, {
    err: isUnknownProduct ? new Refusal({ errorData, code, symbology: type, status: response?.status }) : err,
    failAction: ScannerActions2.scanFail,
    errorAction: ScannerActions2.scanError,
    reject,
    analyticInfo: ANALYTICS_EVENTS.SCANS_SCAN_ERROR,
    extraInfo: { items, code_type, module: 'scanSaga' },
  });
}
