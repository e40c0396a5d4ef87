import { useDispatch } from 'react-redux';
import { useOnReturn } from '#/core/navigation/useOnReturn';
import { useFetched } from '#/core/store/useFetched';
import { StationActions } from '../../stationSlice';
import { StationsActions } from '../../stationsSlice';

/** Fetches anew what the map shows, whenever it is asked to and when the user returns to the map. */
export function useMapRefresh(fetchStations: () => Promise<void>) {
  const dispatch = useDispatch();
  const kinds = useFetched(StationActions.getStationsInfo);

  function refresh() {
    dispatch(StationsActions.getMyStations());
    if (kinds.phase === 'failed') kinds.onRetry();
    return fetchStations();
  }

  // The screens above may have added or changed a station.
  useOnReturn(refresh);
  return refresh;
}
