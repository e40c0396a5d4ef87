import { Refusal } from './Refusal';
import type { Scan } from './scan';
import type { Household } from './seed/households';
import type { User } from './seed/users';
import type { SandboxState } from './state';

/** With the user's own bag that makes five. */
const MAX_HOUSEHOLDS = 4;
const MAX_MEMBERS = 10;

export const householdsOf = ({ households }: SandboxState, { id }: User) =>
  households.filter(({ members }) => members.includes(id));

export function findHousehold({ households }: SandboxState, id: string): Household {
  const household = households.find((one) => one.id === id);
  if (!household) throw new Refusal('group_not_found', 'This bag does not exist any more.');
  return household;
}

export function findAsMember(state: SandboxState, user: User, id: string): Household {
  const household = householdsOf(state, user).find((one) => one.id === id);
  if (!household) throw new Refusal('group_not_owned', 'This bag is no longer shared with you. Choose another one.');
  return household;
}

export function findAsCreator(state: SandboxState, user: User, id: string): Household {
  const household = findAsMember(state, user, id);
  if (household.owner !== user.id) throw new Refusal('group_not_admin', 'Only the creator of the bag can do that.');
  return household;
}

export function requireRoomForBag(state: SandboxState, user: User): void {
  if (householdsOf(state, user).length >= MAX_HOUSEHOLDS) {
    throw new Refusal('group_max_limit', 'You have as many bags as anybody can have.');
  }
}

/** Refuses whom the household can't take in. */
export function requireCanJoin({ owner, members }: Household, user: User): void {
  if (owner === user.id) throw new Refusal('group_cannot_invite_yourself', 'This is your own bag.');
  if (!members.includes(user.id) && members.length >= MAX_MEMBERS) {
    throw new Refusal('group_max_members', 'No more people can join this bag.');
  }
}

/** Who goes takes their packages along, into their own bag. */
export function removeMember({ scans }: SandboxState, household: Household, member: number): void {
  household.members = household.members.filter((id) => id !== member);
  for (const scan of scans) if (scan.groupId === household.id && scan.owner === member) delete scan.groupId;
}

/** The packages in the user's own bag and in all that are shared with them, oldest first. */
export function packagesOf(state: SandboxState, user: User): Scan[] {
  const shared = householdsOf(state, user).map(({ id }) => id);
  return state.scans.filter(({ owner, groupId }) => (groupId ? shared.includes(groupId) : owner === user.id));
}
