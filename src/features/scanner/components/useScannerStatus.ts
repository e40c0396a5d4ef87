import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { SCANNER_STATUSES } from '#/core/constants';
import { ScannerActions2 } from '../scannerSlice';
import type { GoTo, ScannerStatus, StatusData } from './ScannerToolkit';

type Shown = { status: ScannerStatus; goToData: StatusData | null };

const IDLE: Shown = { status: SCANNER_STATUSES.IDLE, goToData: null };

/** What the scanner does now. The rest of the app finds what it shows in the store. */
export function useScannerStatus() {
  const dispatch = useDispatch();
  const [shown, setShown] = useState(IDLE);
  const { goToData } = shown;
  useEffect(() => void dispatch(ScannerActions2.setGoToData(goToData)), [dispatch, goToData]);

  const goTo: GoTo = (status, data) => setShown({ status, goToData: data ?? null });
  return { ...shown, goTo };
}
