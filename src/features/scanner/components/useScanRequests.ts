import { useRef } from 'react';
import { readRefusal } from '#/api/rest/readRefusal';
import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import { SCANNER_STATUSES } from '#/core/constants';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import type { Photo } from '#/platform/camera';
import { removePhoto } from '#/platform/removeDocument';
import { vibrate } from '#/platform/vibrate';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { useRequest } from '#/ui/useRequest';
import { createScanError } from '../packageChecks';
import { ScannerActions2 } from '../scannerSlice';
import type { ScanAnswer, ScanResult } from '../scanRequest';
import { NOT_OWNED } from '#/features/household/householdSteps';
import { selectPackageInfoMissingIsEmpty } from '#/features/packageData/crowdsourcedPackagesSelectors';
import { isProductCode, PRODUCT_CODES, type ScanHandler } from './camera/useCodeFilter';
import { explainPhotoFailure } from './explainPhotoFailure';
import { ejectErrorData } from './scanError';
import type { GoTo, ScanErrorInfo } from './ScannerToolkit';

const { IDLE, BUSY, SCAN_SUCCESS, SCAN_ERROR } = SCANNER_STATUSES;
const NUDGE = 100;

const isPackages = (answer: ScanAnswer): answer is ScanResult => Array.isArray(answer);

/** Sends what the camera sees to the service, and shows what comes back. */
export function useScanRequests(goTo: GoTo) {
  const scan = useRequest(ScannerActions2.scan);
  const upload = useRequest(ScannerActions2.uploadImageGrpc);
  const text = useText();
  const { id: groupId } = useSelect(selectSelectedRecyclingBag);
  const isUserAsked = useSelect(selectPackageInfoMissingIsEmpty);
  const newest = useRef(0);

  /** Gives what ends a scan. The user may have gone on meanwhile: only the newest one is shown. */
  function begin(report: (answer: ScanAnswer) => void, explain: (failure: object) => ScanErrorInfo) {
    const own = ++newest.current;
    const isShown = () => own === newest.current;
    const end: GoTo = (...next) => {
      if (isShown()) goTo(...next);
    };
    goTo(BUSY);
    return {
      succeed(answer: ScanAnswer) {
        if (answer) end(SCAN_SUCCESS, { scanData: isPackages(answer) ? answer : null });
        else end(IDLE);
        report(answer);
      },
      fail(failure: unknown) {
        const { isCancelled, isServiceDown } = readRefusal(failure);
        const error = failure && !isCancelled && explain(failure);
        if (error && !isServiceDown) end(SCAN_ERROR, error);
        else end(IDLE);
        return isShown();
      },
    };
  }

  const scanCode: ScanHandler = async (scanned, allow) => {
    const { value, type: symbology } = scanned;
    const start = performance.now();
    vibrate(NUDGE);

    /** A barcode names its package: what is refused by it must not come into the bag by its QR code. */
    function giveWay() {
      if (!isProductCode(scanned)) allow('others');
    }

    const code = value.trim();
    if (!code) {
      const { title, description } = messages.app.scanner.errors.code_wrong_type;
      const errorData = createScanError(title, text(description, { code_type: symbology }));
      giveWay();
      goTo(SCAN_ERROR, { errorData, code, symbology });
      return;
    }
    if (isUserAsked) {
      goTo(SCAN_SUCCESS);
      return;
    }

    function report(answer: ScanAnswer) {
      if (!answer) return;
      if (!isPackages(answer)) giveWay();
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SCANNER_METRICS, {
        area: isPackages(answer) ? 'barcodeScanner' : answer,
        totalExecutionTime: Math.round(performance.now() - start),
        metrics: isPackages(answer) ? answer.metrics : undefined,
      });
    }
    const { succeed, fail } = begin(report, (errorData) => ({ errorData, code, symbology }));
    const items = [{ code, code_type: symbology }];
    const answer = await scan.send({ items, groupId, type: 'barcodes' }, (failure) => {
      const { isFinal, isUnconfirmed, code: reason } = readRefusal(failure);
      // It may be in the bag. Who has looked, and shows it again, means it.
      if (isUnconfirmed) return fail(failure);
      // The bag was refused, not the package.
      if (!isFinal || reason === NOT_OWNED) allow('itself');
      else if (ejectErrorData({ errorData: failure }).isUniqueQrWanted) allow('others', PRODUCT_CODES);
      else giveWay();
      return fail(failure);
    });
    if (answer) succeed(answer.result);
  };

  async function scanPhoto({ path }: Photo) {
    vibrate(NUDGE);

    function report(answer: ScanAnswer) {
      const packages = isPackages(answer) ? answer : [];
      const { code, name } = packages[0] ?? {};
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.BARCODELESS_SCANNING_SUCCESS, {
        mode: 'barcodeless',
        code,
        name,
        scanData: packages,
      });
    }
    const { succeed, fail } = begin(report, explainPhotoFailure);
    const answer = await upload.send({ image: path, imageMode: 'stretch' }, fail);
    removePhoto(path);
    if (answer) succeed(answer.result);
  }

  return { scanCode, scanPhoto };
}
