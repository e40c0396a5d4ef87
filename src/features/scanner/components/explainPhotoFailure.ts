import type { ApiEnvelope } from '#/api/rest/Api';
import { readRefusal } from '#/api/rest/readRefusal';
import { GRPC_ERROR_CODES } from '#/core/constants';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS, type AnalyticsEvent } from '#/services/analytics/events';
import type { ScanErrorInfo } from './ScannerToolkit';

const { NOT_FOUND, PRODUCT_MISSING_IN_BO, MULTI_SCAN_NOT_SAME_PRODUCT } = GRPC_ERROR_CODES;

/** Reports why a photo was no scan, and gives what the screen has to know of it. */
export function explainPhotoFailure(failure: ScanErrorInfo): ScanErrorInfo {
  const { errorData, code, symbology } = failure;

  const report = (event: AnalyticsEvent, details?: object) =>
    void AnalyticsService.sendEvent(event, { mode: 'barcodeless', code, fullError: failure, ...details });

  if (code === PRODUCT_MISSING_IN_BO) {
    const { extra_info } = (errorData ?? {}) as ApiEnvelope & { extra_info?: { code?: unknown } };
    report(ANALYTICS_EVENTS.BARCODELESS_SCANNING_PRODUCT_MISSING_IN_BO, { product: extra_info?.code });
    // For the user it is the same as if nothing had been recognised.
    return { errorData, code: NOT_FOUND, symbology };
  }
  const { isFinal, isUnconfirmed, isOffline, code: reason } = readRefusal(failure);
  if (reason !== MULTI_SCAN_NOT_SAME_PRODUCT) {
    report(
      code === NOT_FOUND
        ? ANALYTICS_EVENTS.BARCODELESS_SCANNING_NO_ITEMS_FOUND
        : ANALYTICS_EVENTS.BARCODELESS_UNSPECIFIED_ERROR,
    );
  }
  // Either there was no network, or the photo was understood: then its package was refused as it is with a barcode.
  const isOfScan = isOffline || isFinal || isUnconfirmed;
  return isOfScan ? { errorData: failure, code: reason, symbology } : { errorData, code, symbology };
}
