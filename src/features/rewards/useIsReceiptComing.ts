import { useSelect } from '#/core/store/useSelect';
import { useLingering } from '#/core/time/useLingering';
import { selectConfirmDemoScanInProgress } from '#/features/scanner/scannerSelectors';
import { selectReceiptLoadingState } from '#/features/stations/stationSelectors';

/** In this time a receipt slides in and counts its rewards. */
const WELCOME = 2500;

/** From the start of a drop-off, also the demo's, until its receipt has had its moment. */
export function useIsReceiptComing(): boolean {
  const isDemoDropOff = useSelect(selectConfirmDemoScanInProgress);
  const isDropOff = Boolean(useSelect(selectReceiptLoadingState)) || isDemoDropOff;
  return useLingering(isDropOff, WELCOME);
}
