import { fields } from '../fields';
import { Refusal } from '../Refusal';
import type { Routes } from './Routes';

const invitation = (_id: string, name: string, color?: string) => ({
  _id,
  data: { name, color, creator: { fullname: 'Friendly Neighbour', img: null } },
});

/** Links that users share as QR codes, by the text that follows the host. */
const invitations = {
  group: {
    'group?code=NEIGHBOURS': invitation('household-neighbours', 'Neighbours', '#E7DFFF'),
    'group?code=EXPIRED': null,
  },
  shoppingList: {
    'shoppingList?code=WEEKEND': invitation('list-weekend', 'Weekend'),
    'shoppingList?code=EXPIRED': null,
  },
};

const kinds = Object.keys(invitations) as (keyof typeof invitations)[];
const find = (kind: keyof typeof invitations, link: string) =>
  Object.entries(invitations[kind]).find(([text]) => link.endsWith(text));

export const invitationRoutes: Routes = (app) => {
  const shared = { schema: { querystring: fields({ inviteLink: 'text' }) } };

  app.get('/apps/decodeDeepLink/', shared, ({ query }) => {
    const type = kinds.find((kind) => find(kind, query.inviteLink));
    return { result: type ? { type: 'link', data: { type } } : { type: 'invalid' } };
  });

  for (const [kind, path] of Object.entries({ group: '/group', shoppingList: '/shoppingList' })) {
    app.get(`${path}/members/getByInviteLink/`, shared, ({ query }) => {
      const [, found] = find(kind as keyof typeof invitations, query.inviteLink) ?? [];
      if (!found) throw new Refusal('group_share_link_expired', 'This invitation has expired.');
      return { result: found };
    });
  }
};
