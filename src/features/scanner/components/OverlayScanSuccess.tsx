import { useEffect, useState } from 'react';
import { SCANNER_STATUSES } from '#/core/constants';
import { useSelect } from '#/core/store/useSelect';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { selectIsScanPopupUp } from '../selectIsScanPopupUp';
import { ScannedPackageSheet } from './ScannedPackageSheet';
import type { ScannerToolkit } from './ScannerToolkit';
import { useAfter } from '#/core/time/useAfter';

const AFTER_CARD = 200;

const NO_DATA = { type: 'scan_no_data', title: 'SCAN DATA IS MISSING OR UNDEFINED' };

/** Shows what was scanned. What is no package has its answer elsewhere in the app; the scanner waits for its end. */
export function OverlayScanSuccess({ goToData, goTo }: ScannerToolkit) {
  const scan = goToData?.scanData?.[0];
  const [isCardOpen, setIsCardOpen] = useState(Boolean(scan));
  const isScanPopupUp = useSelect(selectIsScanPopupUp);
  useAfter(!isCardOpen && !isScanPopupUp, AFTER_CARD, () => goTo(SCANNER_STATUSES.IDLE));

  useEffect(() => {
    if (scan && !Object.keys(scan).length) void AnalyticsService.sendEvent(ANALYTICS_EVENTS.ERROR, NO_DATA);
  }, [scan]);

  return scan && <ScannedPackageSheet scan={scan} onDismiss={() => setIsCardOpen(false)} />;
}
