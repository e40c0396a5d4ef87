import type { FastifyReply } from 'fastify';
import { checkToken, issueToken } from '../auth';
import { redeemCode, sendCode } from '../codes';
import { fields } from '../fields';
import { currencyFor } from '../markets';
import { newId } from '../newId';
import { noteAppData } from '../recycling';
import { rewardReferral } from '../referrals';
import { Refusal } from '../Refusal';
import { newUser, type User } from '../seed/users';
import { profileOf } from './profile';
import { OPEN, type Routes } from './Routes';

const EMAIL = /^\S+@\S+\.\S+$/;
const PASSWORD = /^(?=.*[a-z])(?=.*[^a-z]).{6,}$/i;
const NEW_PASSWORD = 'Code for a new password';

type SignIn = Partial<Pick<User, 'app_data' | 'push_notification_token'>> & { registration?: boolean };

export const signInRoutes: Routes = (app, sandbox) => {
  const { state } = sandbox;

  const findUser = (email: string) => state.users.find((user) => user.email === email.trim().toLowerCase());
  const findInviter = (code: string) =>
    state.users.find(({ invite_code }) => invite_code === code.trim().toUpperCase());

  /**
   * Answers with the user's record, and with the access token in the `authorization` header. Signing in approves the
   * terms: the dates come with the phone's data.
   */
  const signIn = (
    reply: FastifyReply,
    user: User,
    { app_data = {}, push_notification_token, registration = false }: SignIn = {},
  ) => {
    noteAppData(state, user, app_data);
    if (push_notification_token) Object.assign(user, { push_notification_token });
    reply.header('authorization', issueToken(state, user));
    return { result: { ...profileOf(user), registration } };
  };

  const signUp = (given: Omit<Parameters<typeof newUser>[0], 'id'>, referralCode = '') => {
    const id = Math.max(...[...state.users, ...state.deletedAccounts].map((user) => user.id)) + 1;
    const currency = currencyFor(state, given.app_data?.country);
    const user = newUser({ ...given, email: given.email.trim().toLowerCase(), id, currency });
    state.users.push(user);
    const inviter = findInviter(referralCode);
    if (inviter) rewardReferral(sandbox, inviter, user);
    return user;
  };

  app.post(
    '/users/login',
    {
      config: { open: true, unused: ['lang'] },
      schema: {
        body: fields({ username: 'text', password: 'text', app_data: 'record?', push_notification_token: 'text?' }),
      },
    },
    ({ body: { username, password, ...phone } }, reply) => {
      const user = findUser(username);
      if (!user) throw new Refusal('account_not_found', 'There is no account with this e-mail address.');
      if (user.password !== password) throw new Refusal('bad_password', 'The password is wrong.');
      return signIn(reply, user, phone);
    },
  );

  const registration = fields({
    email: 'text',
    password: 'text',
    fullname: 'text?',
    first_name: 'text?',
    last_name: 'text?',
    lang: 'text?',
    referral_code: 'text?',
    app_data: 'record?',
    preferences: 'record?',
  });
  app.post('/users/signup', { ...OPEN, schema: { body: registration } }, ({ body }, reply) => {
    const { referral_code, preferences, ...given } = body;
    if (findUser(given.email)) throw new Refusal('email_already_use', 'This e-mail address has an account.');
    if (!EMAIL.test(given.email)) throw new Refusal('invalid_email', 'This is no e-mail address.');
    if (!PASSWORD.test(given.password)) throw new Refusal('weak_password', 'This password is too simple.');
    const user = signUp(given, referral_code);
    Object.assign(user.preferences, preferences);
    return signIn(reply, user, { registration: true });
  });

  const socialSignIn = fields({
    method: 'text',
    token: 'text',
    fullname: 'text?',
    first_name: 'text?',
    last_name: 'text?',
    lang: 'text?',
    referral_code: 'text?',
    app_data: 'record?',
    preferences: 'record?',
  });
  const social = { config: { open: true, unused: ['client_id', 'email'] }, schema: { body: socialSignIn } };
  app.post('/users/signup/social', social, ({ body }, reply) => {
    const { method, token, referral_code, preferences, ...given } = body;
    const account = state.socialAccounts.find((one) => one.method === method && one.token === token);
    if (!account) throw new Refusal('auth_login_error', `The sandbox knows no such account at ${method}.`);
    const { email, fullname } = account;
    if (!email) throw new Refusal('social_login_empty_email', 'The account has no e-mail address.');
    account.wasAuthorized = true;
    const known = findUser(email);
    if (known) return signIn(reply, known, { app_data: given.app_data });
    const [first_name = '', last_name = ''] = fullname.split(' ');
    const details = { fullname, first_name, last_name, ...given, email, password: newId(), email_verified: true };
    const user = signUp(details, referral_code);
    Object.assign(user.preferences, preferences);
    return signIn(reply, user, { registration: true });
  });

  app.get('/users/email/exists', { ...OPEN, schema: { querystring: fields({ email: 'text' }) } }, ({ query }) => ({
    isEmailExists: Boolean(findUser(query.email)),
  }));

  app.post('/users/validateReferralCode', { ...OPEN, schema: { body: fields({ code: 'text' }) } }, ({ body }) => {
    if (!findInviter(body.code)) throw new Refusal('referral_code_not_found', 'This referral code does not exist.');
    return {};
  });

  app.post('/users/recoverPassword', { ...OPEN, schema: { body: fields({ email: 'text' }) } }, ({ body }) => {
    const user = findUser(body.email);
    if (!user) throw new Refusal('account_not_found', 'There is no account with this e-mail address.');
    sendCode(sandbox, user.email, NEW_PASSWORD, 6, 'recover-password');
    return { result: {} };
  });

  app.post(
    '/users/validatePasswordCode',
    { ...OPEN, schema: { body: fields({ email: 'text', code: 'text', app_data: 'record?' }) } },
    ({ body: { email, code, app_data } }, reply) => {
      const user = findUser(email);
      if (!user || redeemCode(sandbox, user.email, NEW_PASSWORD, code) !== 'RIGHT') {
        throw new Refusal('wrong_code', 'This code is wrong or has expired.');
      }
      return signIn(reply, user, { app_data });
    },
  );

  app.get('/tokens/renew', OPEN, ({ headers }, reply) => {
    const { user, session } = checkToken(state, headers.authorization);
    if (!user) throw new Refusal('token_expired', 'Your session has expired.', { status: 401 });
    if (state.serviceMode === 'strict') state.tokens.renewed.add(headers.authorization!);
    reply.header('authorization', issueToken(state, user, session));
    return { result: {} };
  });

  app.post('/users/logout', ({ headers }) => {
    const { session } = checkToken(state, headers.authorization);
    if (session) state.tokens.signedOut.add(session);
    return { result: {} };
  });
};
