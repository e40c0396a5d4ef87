import { useRef } from 'react';
import { useDispatch } from 'react-redux';
import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import { SCANNER_STATUSES } from '#/core/constants';
import { useSelect } from '#/core/store/useSelect';
import { promisifyAction } from '#/core/utils/promisifyAction';
import messages, { useText } from '#/i18n/messages';
import type { Photo, ScannedCode } from '#/platform/camera';
import { vibrate } from '#/platform/vibrate';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { createScanError } from '../packageChecks';
import { ScannerActions2 } from '../scannerSlice';
import type { ScanAnswer, ScanRequest, ScanResult } from '../scanRequest';
import { selectPackageInfoMissingIsEmpty } from './comingFeatures';
import { explainPhotoFailure } from './explainPhotoFailure';
import type { GoTo, ScanErrorInfo, ScannerStatus } from './ScannerToolkit';
import { useCodeFilter } from './useCodeFilter';
import { withoutTokens } from './withoutTokens';

const { IDLE, BUSY, SCAN_SUCCESS, SCAN_ERROR } = SCANNER_STATUSES;

const NUDGE = 100;

type PhotoToScan = Parameters<typeof ScannerActions2.uploadImageGrpc>[0];

const isPackages = (answer: ScanAnswer): answer is ScanResult => Array.isArray(answer);

/** Sends what the camera sees to the service, and shows what comes back. */
export function useScans(status: ScannerStatus, goTo: GoTo) {
  const dispatch = useDispatch();
  const text = useText();
  const { id: groupId } = useSelect(selectSelectedRecyclingBag);
  const isUserAsked = useSelect(selectPackageInfoMissingIsEmpty);
  const isNewCode = useCodeFilter(status === IDLE);
  const newest = useRef<Promise<ScanAnswer>>(undefined);

  const scan = promisifyAction<ScanRequest, ScanAnswer>((...request) => dispatch(ScannerActions2.scan(...request)));
  const classify = promisifyAction<PhotoToScan, ScanAnswer>((...request) =>
    dispatch(ScannerActions2.uploadImageGrpc(...request)),
  );

  /** The user may have gone on meanwhile: an answer counts until something newer is scanned. */
  async function show(answer: Promise<ScanAnswer>, explain: (failure: object) => ScanErrorInfo) {
    newest.current = answer;
    goTo(BUSY);
    const outcome = await answer.then(
      (result) => ({ result }),
      (failure?: object) => ({ error: failure && explain(failure) }),
    );
    if (newest.current !== answer) return outcome;
    if ('error' in outcome) goTo(outcome.error ? SCAN_ERROR : IDLE, outcome.error);
    else if (!outcome.result) goTo(IDLE);
    else goTo(SCAN_SUCCESS, { scanData: isPackages(outcome.result) ? outcome.result : null });
    return outcome;
  }

  async function scanCode({ value, type: symbology }: ScannedCode) {
    if (!isNewCode(value)) return;
    const start = performance.now();
    vibrate(NUDGE);

    const code = value.trim();
    if (!code) {
      const { title, description } = messages.app.scanner.errors.code_wrong_type;
      const errorData = createScanError(title, text(description, { code_type: symbology }));
      return goTo(SCAN_ERROR, { errorData, code, symbology });
    }
    if (isUserAsked) return goTo(SCAN_SUCCESS);

    const outcome = await show(
      scan({ items: [{ code, code_type: symbology }], groupId, type: 'barcodes' }),
      (errorData) => ({ errorData, code, symbology }),
    );
    if ('error' in outcome || !outcome.result) return;
    const { result } = outcome;
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SCANNER_METRICS, {
      area: isPackages(result) ? 'barcodeScanner' : result,
      totalExecutionTime: Math.round(performance.now() - start),
      metrics: isPackages(result) ? result.metrics : undefined,
    });
  }

  async function scanPhoto({ path }: Photo) {
    vibrate(NUDGE);
    const outcome = await show(classify({ image: path, imageMode: 'stretch' }), explainPhotoFailure);
    if ('error' in outcome) return;
    const packages = isPackages(outcome.result) ? outcome.result.map(withoutTokens) : [];
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.BARCODELESS_SCANNING_SUCCESS, {
      mode: 'barcodeless',
      code: packages[0]?.code,
      name: packages[0]?.name,
      scanData: packages,
    });
  }

  return { scanCode, scanPhoto };
}
