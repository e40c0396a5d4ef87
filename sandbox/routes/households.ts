import { fields } from '../fields';
import {
  findAsCreator,
  findAsMember,
  findHousehold,
  householdsOf,
  removeMember,
  requireCanJoin,
  requireRoomForBag,
} from '../households';
import { expireInvitations, inviteLink, requireInvitation, type Shared } from '../invitations';
import { creatorDocument, memberDocuments } from '../members';
import { newId } from '../newId';
import { Refusal } from '../Refusal';
import type { Household } from '../seed/households';
import { invitationLookups } from './invitations';
import type { Routes } from './Routes';

const LONGEST_NAME = 40;

const params = fields({ id: 'text' });
const body = fields({ name: 'text', color: 'text' });
const ONE = { schema: { params } };

const shared = ({ id }: Household): Shared => ({ kind: 'group', targetId: id });

function checked({ name, color }: Pick<Household, 'name' | 'color'>) {
  if (name.length > LONGEST_NAME) throw new Refusal('group_invalid_name', 'The name is too long.');
  if (!/^#[\da-f]{6}$/i.test(color)) throw new Refusal('group_invalid_color', 'This is no colour.');
  return { name, color };
}

export const householdRoutes: Routes = (app, sandbox) => {
  const { state } = sandbox;

  function documentOf(household: Household) {
    const { id, name, color, owner, createdAt } = household;
    const members = memberDocuments(state, household);
    const meta = { owner: String(owner), timestamp: { createdAt, updatedAt: createdAt } };
    return { _id: id, data: { name, color, type: 'HOUSEHOLD', members }, meta };
  }

  app.get('/group', ({ user }) => {
    const results = householdsOf(state, user).map(documentOf);
    return { results, meta: { total: results.length } };
  });

  app.post('/group', { schema: { body }, config: { unused: ['type', 'coords', 'root'] } }, ({ user, body }) => {
    requireRoomForBag(state, user);
    const createdAt = new Date().toISOString();
    const household = { id: newId(), ...checked(body), owner: user.id, members: [user.id], createdAt };
    state.households.push(household);
    return { result: documentOf(household) };
  });

  app.get('/group/:id', ONE, ({ user, params }) => ({ result: documentOf(findAsMember(state, user, params.id)) }));

  app.patch('/group/:id', { schema: { params, body }, config: { unused: ['type'] } }, ({ user, params, body }) => ({
    result: documentOf(Object.assign(findAsCreator(state, user, params.id), checked(body))),
  }));

  app.delete('/group/:id', ONE, ({ user, params }) => {
    const household = findAsCreator(state, user, params.id);
    for (const member of household.members) removeMember(state, household, member);
    state.households = state.households.filter((one) => one !== household);
    return {};
  });

  app.patch('/group/:id/move', ONE, ({ user, params }) => {
    const { id } = findAsMember(state, user, params.id);
    for (const scan of state.scans) if (scan.owner === user.id) scan.groupId ??= id;
    return {};
  });

  app.patch('/group/share/:id', ONE, (request) => {
    const household = findAsMember(state, request.user, request.params.id);
    return { result: { _id: household.id, data: { invite_link: inviteLink(state, shared(household), request) } } };
  });

  invitationLookups('group', (id, user) => {
    const household = findHousehold(state, id);
    requireCanJoin(household, user);
    const { name, color } = household;
    return { _id: id, data: { name, color, creator: creatorDocument(state, household) } };
  })(app, sandbox);

  app.patch('/group/:id/members/accept', ONE, ({ user, params }) => {
    const household = findHousehold(state, params.id);
    requireCanJoin(household, user);
    if (household.members.includes(user.id)) return {};
    requireInvitation(state, shared(household), user);
    requireRoomForBag(state, user);
    household.members.push(user.id);
    return {};
  });

  app.delete('/group/:id/members/leave', ONE, ({ user, params }) => {
    const household = findAsMember(state, user, params.id);
    if (household.owner === user.id) throw new Refusal('group_admin_stays', 'The creator can only delete the bag.');
    removeMember(state, household, user.id);
    return {};
  });

  const member = { schema: { params: fields({ id: 'text', member: 'number' }) } };
  app.delete('/group/:id/members/remove/:member', member, ({ user, params }) => {
    const household = findAsCreator(state, user, params.id);
    if (params.member === user.id || !household.members.includes(params.member)) {
      throw new Refusal('group_member_not_found', 'This person is not in the bag any more.');
    }
    removeMember(state, household, params.member);
    // Or the link that they came by would let them in again.
    expireInvitations(state, shared(household));
    return {};
  });
};
