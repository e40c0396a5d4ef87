import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { SCANNER_STATUSES } from '#/core/constants';
import { ScannerActions2 } from '../scannerSlice';
import { useStatusMachine } from './camera/useStatusMachine';
import type { ScannerMachine, ScannerStatus, StatusData } from './ScannerToolkit';

/** What the scanner does now. The rest of the app finds what it shows in the store. */
export function useScannerStatus(): ScannerMachine {
  const dispatch = useDispatch();
  const machine = useStatusMachine<ScannerStatus, StatusData>(SCANNER_STATUSES.IDLE);
  const { goToData } = machine;
  useEffect(() => void dispatch(ScannerActions2.setGoToData(goToData)), [dispatch, goToData]);
  return machine;
}
