import type { Station } from '#/api/records/station';
import type { MapRegion } from '#/platform/map/types';
import type { Area } from '../../stationsSlice';
import { clusterStations, type MarkerEntry, type StationClusters } from './clusterStations';
import { boxAround, isInside, reachOf, type Box } from './regions';

/** How long the map has to rest before anything is looked up, in milliseconds. */
const REST = 600;

export type FoundStations = {
  /** For the part of the world that the map shows. */
  markers: MarkerEntry[];
  /** The stations of the last fetch. */
  clusters: StationClusters;
  /** Them, and those that the map has shown before. */
  known: Station[];
  /** The newest fetch has brought none: that there are no stations can't be said. */
  hasFailed: boolean;
};

type Dependencies = {
  /** Answers nothing when the stations can't be fetched. */
  fetchStations: (area: Area) => Promise<Station[] | undefined>;
  isOnline: () => boolean;
  onFound: (found: FoundStations) => void;
  /** Stations are fetched from this far around at least, in metres. */
  leastReach: number;
};

/**
 * Finds what the map has to mark after each move. It fetches only when the map has left the area of the stations that
 * are here; a fetch that fails leaves them as they are.
 */
export function createStationFinder({ fetchStations, isOnline, onFound, leastReach }: Dependencies) {
  let clusters = clusterStations([]);
  let known: Station[] = [];
  let region: MapRegion | undefined;
  /** The part of the world that the stations are from. */
  let covered: Box | undefined;
  /** That of the newest fetch, while it is on its way. */
  let asked: Box | undefined;
  /** Of the newest fetch, also when it is over. */
  let newest: Promise<void> | undefined;
  let hasFailed = false;
  let mustFetch = false;
  /** The next fetch that succeeds leaves nothing of the earlier ones. */
  let isOutdated = false;
  const removed: string[] = [];

  const tell = () => region && onFound({ markers: clusters.inView(region), clusters, known, hasFailed });

  function take(stations: Station[], isRefresh: boolean) {
    const ids = new Set(stations.map(({ id }) => id));
    known = isRefresh ? stations : [...stations, ...known.filter(({ id }) => !ids.has(id))];
    clusters = clusterStations(stations);
    if (isRefresh) isOutdated = false;
  }

  /** Ends when no newer fetch is on its way either. */
  async function fetchAround(centre: MapRegion) {
    const reach = Math.max(reachOf(centre), leastReach);
    const own = boxAround(centre, reach);
    asked = own;
    const isRefresh = isOutdated;
    const { length } = removed;
    const answer = await fetchStations({ lat: centre.latitude, lng: centre.longitude, radius: reach / 1000 });
    // It may be from before a deletion.
    const stations = answer?.filter(({ id }) => !removed.includes(id, length));
    if (asked !== own) return newest;
    asked = undefined;
    hasFailed = !stations;
    if (stations) {
      take(stations, isRefresh);
      covered = own;
    }
    tell();
  }

  /** Fetches if that is needed, and gives the newest fetch. */
  function updateMarkers() {
    if (!region) return;
    const isForced = mustFetch;
    mustFetch = false;
    if (isForced) covered = undefined;
    else tell();
    const area = asked ?? covered;
    const isCovered = area && isInside(region, area);
    if (isForced || (!isCovered && isOnline())) newest = fetchAround(region);
    return newest;
  }

  let timer: ReturnType<typeof setTimeout> | undefined;
  const refreshers: ((fetching?: Promise<void>) => void)[] = [];

  function updateMarkersNow() {
    const fetching = updateMarkers();
    while (refreshers.length) refreshers.pop()!(fetching);
  }

  function updateMarkersSoon() {
    clearTimeout(timer);
    timer = setTimeout(updateMarkersNow, REST);
  }

  return {
    /** The user has moved the map. */
    follow(next: MapRegion) {
      region = next;
      updateMarkersSoon();
    },
    /** The map goes to another place by itself. */
    async goTo(next: MapRegion) {
      region = next;
      mustFetch = true;
      await updateMarkers();
    },
    /** Fetches the stations anew, wherever the map is by then. */
    refresh() {
      mustFetch = isOutdated = true;
      updateMarkersSoon();
      return new Promise<void>((resolve) => refreshers.push(resolve));
    },
    /** Takes a deleted station away before the service has answered without it. */
    removeStation(id: string) {
      removed.push(id);
      const isLeft = (station: Station) => station.id !== id;
      known = known.filter(isLeft);
      clusters = clusterStations(clusters.stations.filter(isLeft));
      tell();
    },
    /** There may be an answer now where there was none. */
    tryAgain: updateMarkersSoon,
    stop: () => clearTimeout(timer),
  };
}
