import type { HouseholdAccount } from '#/api/records/household';
import type { SelectedRecyclingBag } from '#/core/appSettings/privateRecyclingBag';

/** A household as the bag to scan into. */
export function householdBag(account: HouseholdAccount): SelectedRecyclingBag {
  const { name, type, color } = account.data;
  return { id: account._id, name, type, color, data: account };
}

/** The user's own bag has nothing of one. */
export const accountOf = ({ data }: SelectedRecyclingBag): Partial<HouseholdAccount> => data ?? {};
