import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { StationActions } from '#/features/stations/stationSlice';

/** For the wizard's first steps: what an abandoned form has left belongs to no new station. */
export function useStationFormReset() {
  const dispatch = useDispatch();
  useEffect(() => void dispatch(StationActions.resetStateCreateStation()), [dispatch]);
}
