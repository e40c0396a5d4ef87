import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import type { Station } from '#/api/records/station';
import type { RootState } from '#/app/reducers';
import { selectIsOnline } from '#/core/app/appSelectors';
import { STATION_DISTANCE_NEAR_USER } from '#/core/limits';
import { useSelect } from '#/core/store/useSelect';
import type { MapRegion } from '#/platform/map/types';
import { StationsActions, type Area } from '../../stationsSlice';
import { clusterStations } from './clusterStations';
import { createStationFinder, type FoundStations } from './createStationFinder';

/** The stations that the map shows, and what moves it. */
export function useStationFinder() {
  const store = useStore<RootState>();
  const [found, setFound] = useState<FoundStations>(() => ({
    markers: [],
    clusters: clusterStations([]),
    known: [],
    hasFailed: false,
  }));
  const [isLoading, setIsLoading] = useState(true);

  const fetchStations = (area: Area) =>
    new Promise<Station[] | undefined>((resolve) => {
      store.dispatch(StationsActions.getStationsInArea(area, resolve, () => resolve(undefined)));
    });

  const [finder] = useState(() =>
    createStationFinder({
      fetchStations,
      isOnline: () => selectIsOnline()(store.getState()),
      onFound: setFound,
      leastReach: STATION_DISTANCE_NEAR_USER,
    }),
  );

  const isOnline = useSelect(selectIsOnline);
  useEffect(() => {
    if (isOnline) finder.tryAgain();
  }, [finder, isOnline]);
  useEffect(() => finder.stop, [finder]);

  async function refresh() {
    setIsLoading(true);
    await finder.refresh();
    setIsLoading(false);
  }

  return {
    ...found,
    isLoading,
    follow: finder.follow,
    async goTo(region: MapRegion) {
      await finder.goTo(region);
      setIsLoading(false);
    },
    refresh,
    removeStation(id: string) {
      finder.removeStation(id);
      void refresh();
    },
  };
}
