import type { HouseholdAccount } from '#/api/records/household';
import type { ScanRecord } from '#/api/records/scan';
import { getCountRecyclingListById } from '#/features/household/recyclingBagGroups';

/** The bag that the user scans into, if it holds anything; else the fullest household bag, the first among equals. */
export function preselectBag(recyclingBag: ScanRecord[], households: HouseholdAccount[], selectedId = ''): string {
  if (getCountRecyclingListById(recyclingBag, selectedId)) return selectedId;
  const amounts = households.map(({ _id }) => getCountRecyclingListById(recyclingBag, _id));
  const most = Math.max(0, ...amounts);
  return most ? households[amounts.indexOf(most)]!._id : '';
}
