import { bookEntries, newEntry } from '#sandbox/ledger';
import { bankAccounts } from '#sandbox/seed/banks';
import { neighbours } from '#sandbox/seed/households';
import { weekend } from '#sandbox/seed/shoppingLists';
import { collectorUser, demoUser, euroUser, veteranUser, type User } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';

/** They share the phone, and nothing else. */
export const WALKERS = [demoUser, veteranUser, euroUser, collectorUser];

/** What the user types. */
export const typedBy = ({ username }: User) => `Typed${username}`;

const labelOf = ({ username }: User) => `Owned${username}`;

/** Gives each of them things whose names tell the owner. */
export function giveBelongings(sandbox: RunningSandbox) {
  const { state } = sandbox;
  for (const user of WALKERS) {
    const own = { owner: user.id, name: labelOf(user) };
    state.bankAccounts.push({ ...bankAccounts[0]!, ...own, id: 90_000 + user.id });
    state.households.push({ ...neighbours, ...own, id: `household-${user.id}`, members: [user.id] });
    state.shoppingLists.push({ ...structuredClone(weekend), ...own, id: `list-${user.id}`, members: [user.id] });
    bookEntries(sandbox, newEntry(user.id, 'transfers', { points: 300, from: own.name, to: user.fullname }));
  }
}

/** The texts that betray one of the others. What anybody has told of a package or a station is for all to see. */
export function marksOfOthers({ state }: RunningSandbox, walkers: User[], { id }: User) {
  const published = JSON.stringify([[...state.packageFacts], state.stations.filter(({ data }) => data.public)]);
  return walkers
    .filter((other) => other.id !== id)
    .flatMap((other) => [other.email, other.fullname, other.phone, other.invite_code, labelOf(other), typedBy(other)])
    .filter((mark) => mark && !published.includes(mark));
}
