import type { ScanRecord } from '#/api/records/scan';
import type { Station } from '#/api/records/station';
import { STATION_STATUSES } from '#/core/constants';
import { ownsStation } from '../../ownsStation';
import { sortRecyclingBagItemsByMaterial } from '../../sortRecyclingBagItemsByMaterial';

/** What a search for a station can come to, each with its name in analytics. */
export const SEARCH_STATES = {
  NOT_FOUND: 'station is not found',
  STATION_INFO: 'notSupportedMaterials',
  STATION_INFO_REJECT: 'notSupportedMaterialsOnly',
  /** The user's own waits for a new photo, somebody else's is closed until it has one. */
  PHOTO_REJECTED: 'photo rejected',
  STATION_CLOSED: 'photo rejected',
  STATION_PENDING: 'station is under review',
  FOUND: 'station is found',
} as const;

export type SearchState = keyof typeof SEARCH_STATES;

export type Outcome =
  { state: 'NOT_FOUND' } | { state: Exclude<SearchState, 'NOT_FOUND'>; station: Station; packages: number };

/** Judges whether a user's bag can be dropped off at a station. `packages` is how many it refuses. */
export function evaluateStation(
  station: Station | null | undefined,
  recyclingBag: ScanRecord[],
  userId: number,
): Outcome {
  if (!station) return { state: 'NOT_FOUND' };
  const { supported, notSupported } = sortRecyclingBagItemsByMaterial({ station, recyclingBag });
  const of = (state: Exclude<SearchState, 'NOT_FOUND'>) => ({ state, station, packages: notSupported.length });
  if (notSupported.length && !supported.length) return of('STATION_INFO_REJECT');
  if (station.status === STATION_STATUSES.PENDING_CUSTOMER) {
    return of(ownsStation(userId, station) ? 'PHOTO_REJECTED' : 'STATION_CLOSED');
  }
  if (notSupported.length) return of('STATION_INFO');
  return of(station.status === STATION_STATUSES.PENDING ? 'STATION_PENDING' : 'FOUND');
}
