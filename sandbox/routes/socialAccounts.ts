import type { FastifyInstance } from 'fastify';
import type { OfferedAccount } from '#/platform/shared/pageMessages';
import { fields, type FieldsProvider } from '../fields';
import { Refusal } from '../Refusal';
import type { Sandbox } from '../sandbox';
import type { SocialAccount } from '../seed/socialAccounts';

/** Plays Google, Facebook and Apple for the app in a browser. */
export function registerSocialAccounts(app: FastifyInstance, { state }: Sandbox): void {
  const typed = app.withTypeProvider<FieldsProvider>();

  function hintOf({ method, email, wasAuthorized }: SocialAccount) {
    if (!email) return 'Shares no e-mail address';
    if (state.users.some((user) => user.email === email)) return 'Has a Tobrin account';
    return method === 'apple' && !wasAuthorized ? 'New to Tobrin, and shares a name' : 'New to Tobrin';
  }

  typed.get('/sandbox/accounts/:method', { schema: { params: fields({ method: 'text' }) } }, ({ params }) => ({
    result: state.socialAccounts
      .filter(({ method }) => method === params.method)
      .map((account): OfferedAccount => ({ ...account, hint: hintOf(account) })),
  }));

  typed.get('/sandbox/graph/v22.0/me', { schema: { querystring: fields({ access_token: 'text' }) } }, ({ query }) => {
    const account = state.socialAccounts.find(
      ({ method, token }) => method === 'facebook' && token === query.access_token,
    );
    if (!account) throw new Refusal('invalid_token', 'Facebook knows no such token.');
    return { email: account.email || undefined };
  });
}
