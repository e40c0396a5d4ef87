import { useState } from 'react';
import type { ScanRecord } from '#/api/records/scan';
import type { Station } from '#/api/records/station';
import { useSelect } from '#/core/store/useSelect';
import { takesPackage } from '../../sortRecyclingBagItemsByMaterial';
import { selectStationTypesIds } from '../../stationsSelectors';

/**
 * The stations to offer for the drop-off: the first ones found that take a package, or that the filter lets through.
 * They stay while the map moves on, until they are `reset`.
 */
export function useCandidates(stations: Station[], recyclingBag: ScanRecord[]) {
  const stationTypesIds = useSelect(selectStationTypesIds);
  const [candidates, setCandidates] = useState<Station[]>([]);
  const [seen, setSeen] = useState(stations);
  if (seen !== stations) {
    setSeen(stations);
    if (!candidates.length) {
      const takesAny = (station: Station) => recyclingBag.some((item) => takesPackage(station, item));
      setCandidates(stationTypesIds?.length ? stations : stations.filter(takesAny));
    }
  }

  const ids = new Set(candidates.map(({ id }) => id));
  return {
    candidates,
    /** All that the app knows of, each once. */
    known: [...stations.filter(({ id }) => !ids.has(id)), ...candidates],
    reset: () => setCandidates([]),
  };
}
