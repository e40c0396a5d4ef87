import type { RootState } from '#/app/reducers';
import type { ScanRecord } from '#/api/records/scan';

/** The packages of all bags. The scanner's slice holds them; without it there is no list. */
export const selectRecyclingBag =
  () =>
  (state: RootState & { scanner2?: { recyclingBag: ScanRecord[] } }): ScanRecord[] | undefined =>
    state.scanner2?.recyclingBag;
