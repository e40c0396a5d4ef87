import { demoUser, friendUser, veteranUser } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';

/** One user gets what the seed spreads over several. */
export function giveEverything({ state, steer }: RunningSandbox) {
  for (const owned of [...state.history, ...state.receipts]) {
    if (owned.owner === veteranUser.id) owned.owner = demoUser.id;
  }
  for (const { owner, members } of [...state.households, ...state.shoppingLists]) {
    if (owner === friendUser.id) members.push(demoUser.id);
  }
  steer.fillBag(demoUser);
  return demoUser;
}
