import { fields } from '../fields';
import { findByLink, openInvitation, type Shared } from '../invitations';
import type { User } from '../seed/users';
import type { Routes } from './Routes';

const BY_LINK = { schema: { querystring: fields({ inviteLink: 'text' }) } };
const BY_CODE = { schema: { params: fields({ code: 'text' }) } };

/** The two ways to an invitation: its link, read by the scanner, and its code. `describe` may refuse. */
export const invitationLookups =
  (kind: Shared['kind'], describe: (targetId: string, user: User) => object): Routes =>
  (app, { state }) => {
    app.get(`/${kind}/members/getByInviteLink/`, BY_LINK, ({ user, query }) => ({
      result: describe(openInvitation(findByLink(state, query.inviteLink), kind, user), user),
    }));

    app.get(`/${kind}/members/getByInviteCode/:code`, BY_CODE, ({ user, params }) => {
      const invitation = state.invitations.find((one) => one.kind === kind && one.code === params.code);
      return { result: describe(openInvitation(invitation, kind, user), user) };
    });
  };

export const invitationRoutes: Routes = (app, sandbox) => {
  app.get('/apps/decodeDeepLink/', BY_LINK, ({ query }) => {
    const type = findByLink(sandbox.state, query.inviteLink)?.kind;
    return { result: type ? { type: 'link', data: { type } } : { type: 'invalid' } };
  });
};
