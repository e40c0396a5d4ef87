import { fields } from '../fields';
import { householdsOf, removeMember } from '../households';
import type { Station } from '../seed/stations';
import { ownsStation } from '../stationAccess';
import type { Routes } from './Routes';

const isInPublicUse = ({ data }: Station) => data.public && !data.status.startsWith('PENDING');

export const accountDeletionRoutes: Routes = (app, { state }) => {
  const farewell = fields({ reasons: 'texts', description: 'text?' });

  // With the user gone, every token of theirs is refused.
  app.post('/users/deleteAccount', { schema: { body: farewell } }, ({ user, body }) => {
    const isOthers = ({ owner }: { owner: number }) => owner !== user.id;
    for (const household of householdsOf(state, user)) {
      for (const member of isOthers(household) ? [user.id] : household.members) removeMember(state, household, member);
    }
    state.households = state.households.filter(isOthers);
    state.shoppingLists = state.shoppingLists.filter(isOthers);
    for (const list of state.shoppingLists) list.members = list.members.filter((id) => id !== user.id);
    // A public station that has been approved serves everybody, and stays.
    state.stations = state.stations.filter((station) => !ownsStation(user, station) || isInPublicUse(station));
    state.scans = state.scans.filter(isOthers);
    state.history = state.history.filter(isOthers);
    state.redeems = state.redeems.filter(isOthers);
    state.bankAccounts = state.bankAccounts.filter(isOthers);
    state.users = state.users.filter((other) => other !== user);
    state.deletedAccounts.push({ id: user.id, ...body });
    return { result: true };
  });
};
