import type { HouseholdMember } from '#/api/records/household';
import type { ScanRecord } from '#/api/records/scan';
import type { SelectedRecyclingBag } from '#/core/appSettings/privateRecyclingBag';
import { RECYCLING_GROUPS } from '#/core/constants';
import { nameOfMember } from '#/core/user/nameOfMember';
import { accountOf } from '#/features/household/bagRecords';

/** The user's own bag has none. */
export const membersOf = (bag: SelectedRecyclingBag): HouseholdMember[] => accountOf(bag).data?.members ?? [];

export type MemberDetails = { name: string; image?: string };

/** Who put a package into a shared bag; nobody when that member has left. */
export function getProfileDetails(
  { addedPerson }: Pick<ScanRecord, 'addedPerson'>,
  bag: SelectedRecyclingBag,
): MemberDetails | undefined {
  if (bag.type === RECYCLING_GROUPS.PRIVATE) return undefined;
  const member = membersOf(bag).find(({ accountId }) => String(accountId) === String(addedPerson));
  return member && { name: nameOfMember(member), image: member.img?.source };
}
