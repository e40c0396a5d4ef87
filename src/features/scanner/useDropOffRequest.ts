import { useDispatch } from 'react-redux';
import messages, { useText } from '#/i18n/messages';
import { useRequest } from '#/ui/useRequest';
import { StationActions } from '../stations/stationSlice';
import { ScannerActions2 } from './scannerSlice';

/** Leaves the chosen packages at a station. */
export function useDropOffRequest() {
  const text = useText();
  const dispatch = useDispatch();
  return useRequest(ScannerActions2.confirmScan, () => {
    // No receipt opens, which would see to both.
    dispatch(StationActions.resetAllUnControlAvailability(true));
    dispatch(ScannerActions2.sendRecycleEvents());
    return { message: text(messages.app.history.elements.recycled.label), icon: 'check', link: 'history' };
  });
}
