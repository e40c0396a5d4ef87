import { useEffect } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '#/app/reducers';
import { selectTempStation } from '../stations/stationSelectors';
import { StationActions } from '../stations/stationSlice';

/** For the wizard's first steps: what an abandoned edit has left belongs to no new station. */
export function useFreshStation() {
  const store = useStore<RootState>();
  useEffect(() => {
    if (selectTempStation()(store.getState()).id) store.dispatch(StationActions.resetStateCreateStation());
  }, [store]);
}
