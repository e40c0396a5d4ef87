import type { Station } from '#/api/records/station';
import { useSelect } from '#/core/store/useSelect';
import { selectRecyclingBag } from '#/features/scanner/scannerSelectors';
import type { MapPoint } from '#/platform/map/types';
import { takesPackage } from '../../sortRecyclingBagItemsByMaterial';
import { selectStationTypesIds } from '../../stationsSelectors';
import { nearbyCandidates } from '../cards/nearbyCandidates';
import type { useStationFinder } from './useStationFinder';

type Found = Pick<ReturnType<typeof useStationFinder>, 'known' | 'hasFailed' | 'isLoading'>;

/** Of the stations that are known, those that the user has filtered for, or else those that take something of the bag. */
export function useUsefulStations({ known, hasFailed, isLoading }: Found, user?: MapPoint | null) {
  const recyclingBag = useSelect(selectRecyclingBag);
  const stationTypesIds = useSelect(selectStationTypesIds);
  const takesAny = (station: Station) => recyclingBag.some((item) => takesPackage(station, item));
  const useful = stationTypesIds?.length ? known : known.filter(takesAny);

  return {
    useful,
    /** The stations couldn't be loaded, and there are none to offer from before. */
    areStationsUnavailable: hasFailed && !isLoading && !(user && nearbyCandidates(useful, user).length),
  };
}
