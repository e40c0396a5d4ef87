import { useState } from 'react';
import { useSelect } from '#/core/store/useSelect';
import { useAfter } from '#/core/time/useAfter';
import { selectConfirmDemoScanInProgress } from '#/features/scanner/scannerSelectors';
import { selectReceiptLoadingState } from '#/features/stations/stationSelectors';

/** In this time a receipt slides in and counts its rewards. */
const WELCOME = 2500;

/** From the start of a drop-off, also the demo's, until its receipt has had its moment. */
export function useIsReceiptComing(): boolean {
  const isDemoDropOff = useSelect(selectConfirmDemoScanInProgress);
  const isDropOff = Boolean(useSelect(selectReceiptLoadingState)) || isDemoDropOff;
  const [isComing, setIsComing] = useState(isDropOff);
  if (isDropOff && !isComing) setIsComing(true);
  useAfter(isComing && !isDropOff, WELCOME, () => setIsComing(false));
  return isComing;
}
