import { useDispatch } from 'react-redux';
import { StationActions } from '#/features/stations/stationSlice';
import { useRequest } from '#/ui/useRequest';
import { dropOffNotice } from './dropOff';
import { ScannerActions2 } from './scannerSlice';

/** Leaves the chosen packages at a station. */
export function useDropOffRequest() {
  const dispatch = useDispatch();
  return useRequest(ScannerActions2.confirmScan, () => {
    // No receipt opens, which would see to both.
    dispatch(StationActions.resetAllUnControlAvailability(true));
    dispatch(ScannerActions2.sendRecycleEvents());
    return dropOffNotice();
  });
}
