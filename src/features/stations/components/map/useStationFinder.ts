import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import type { Station } from '#/api/records/station';
import { getCloseStations } from '#/api/rest/endpoints';
import type { RootState } from '#/app/reducers';
import { selectIsOnline } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { STATION_DISTANCE_NEAR_USER } from '#/core/limits';
import { useSelect } from '#/core/store/useSelect';
import type { MapRegion } from '#/platform/map/types';
import { selectStationTypesIds } from '../../stationsSelectors';
import { StationsActions } from '../../stationsSlice';
import { clusterStations } from './clusterStations';
import { createStationFinder, type Area, type Finding } from './createStationFinder';

/** The stations that the map shows, and what moves it. */
export function useStationFinder() {
  const store = useStore<RootState>();
  const [finding, setFinding] = useState<Finding>(() => ({ markers: [], clusters: clusterStations([]) }));
  const [isLoading, setIsLoading] = useState(true);

  async function fetchStations(area: Area): Promise<Station[] | undefined> {
    const stationTypes = selectStationTypesIds()(store.getState());
    store.dispatch(StationsActions.setLoadingStations(true));
    try {
      const { body } = await getCloseStations(stationTypes?.length ? { ...area, stationTypes } : area);
      return body.success ? body.result?.filter(({ pointType }) => pointType === 'STATION') : undefined;
    } catch (err) {
      store.dispatch(AppActions.requestHandleError({ err }));
    } finally {
      store.dispatch(StationsActions.setLoadingStations(false));
    }
  }

  const [finder] = useState(() =>
    createStationFinder({
      fetchStations,
      isOnline: () => selectIsOnline()(store.getState()),
      onFinding: setFinding,
      leastReach: STATION_DISTANCE_NEAR_USER,
    }),
  );

  const isOnline = useSelect(selectIsOnline);
  useEffect(() => {
    if (isOnline) finder.tryAgain();
  }, [finder, isOnline]);
  useEffect(() => finder.stop, [finder]);

  return {
    ...finding,
    isLoading,
    follow: finder.follow,
    async goTo(region: MapRegion) {
      await finder.goTo(region);
      setIsLoading(false);
    },
    async refresh() {
      setIsLoading(true);
      await finder.refresh();
      setIsLoading(false);
    },
    /** Takes a marker away before the service knows. */
    drop: (id: string | null) =>
      setFinding((current) => ({ ...current, markers: current.markers.filter((marker) => marker.id !== id) })),
  };
}
