import { startSandbox, type RunningSandbox } from '../server';
import { testClient } from '../testClient';

let sandbox: RunningSandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
});
beforeEach(() => sandbox.steer.reset());
afterAll(() => sandbox.stop());

test('a wrong password and an unknown address are told apart', async () => {
  const { signIn } = testClient(sandbox);
  expect((await signIn('demo@example.com', 'wrong')).body.error_code).toBe('bad_password');
  expect((await signIn('nobody@example.com')).body.error_code).toBe('account_not_found');
});

test('an expired token is refused until it is renewed', async () => {
  const { signIn, get } = testClient(sandbox);
  const { body } = await signIn();
  expect(body.result).not.toHaveProperty('password');
  sandbox.steer.expireTokens();
  expect((await get('/users/profile')).status).toBe(401);
  expect((await get('/tokens/renew')).status).toBe(200);
  expect((await get('/users/profile')).body.result.email).toBe('demo@example.com');
});

test('tokens live as long as they are told', async () => {
  const { signIn, get } = testClient(sandbox);
  sandbox.steer.setTokenLife(-1);
  await signIn();
  expect((await get('/users/profile')).status).toBe(401);
});

test('after a logout, and after a refusal, nothing can be renewed', async () => {
  const { signIn, get, post } = testClient(sandbox);
  await signIn();
  await post('/users/logout');
  expect((await get('/tokens/renew')).status).toBe(401);
  await signIn();
  sandbox.steer.refuseTokens();
  expect((await get('/tokens/renew')).status).toBe(401);
  await signIn();
  expect((await get('/users/profile')).status).toBe(200);
});

test('a registration signs in, thanks the inviter, and sets only what a user may set', async () => {
  const { post, get } = testClient(sandbox);
  const account = { email: 'New@example.com', password: 'secret1', referral_code: 'BAG1001' };
  const { body } = await post('/users/signup', { ...account, id: 1001, email_verified: true });
  expect(body.result).toMatchObject({ email: 'new@example.com', registration: true, email_verified: false });
  expect((await get('/users/profile')).body.result.id).toBe(body.result.id);
  expect(sandbox.state.history.at(-1)).toMatchObject({ owner: 1001, type: 'referral' });
  expect((await post('/users/signup', account)).body.error_code).toBe('email_already_use');
});

test('every way in approves the terms anew', async () => {
  const { post, get } = testClient(sandbox);
  const approve = (date: string) => ({ app_data: { date_approve_term_of_user: date } });
  const approved = async () => (await get('/users/profile')).body.result.app_data;
  await post('/users/login', { username: 'demo@example.com', password: 'recycle1', ...approve('2030-01-01') });
  expect(await approved()).toMatchObject({ user_terms: true, date_approve_term_of_user: '2030-01-01' });
  await post('/users/recoverPassword', { email: 'demo@example.com' });
  const { code } = sandbox.state.messages.at(-1)!;
  await post('/users/validatePasswordCode', { email: 'demo@example.com', code, ...approve('2030-02-01') });
  expect(await approved()).toMatchObject({ date_approve_term_of_user: '2030-02-01' });
  for (const date of ['2030-03-01', '2030-04-01']) {
    await post('/users/signup/social', { method: 'google', token: 'google-new', ...approve(date) });
    expect(await approved()).toMatchObject({ date_approve_term_of_user: date });
  }
});

test('the code of the recovery message signs in once', async () => {
  const { post } = testClient(sandbox);
  await post('/users/recoverPassword', { email: 'demo@example.com' });
  const { code } = sandbox.state.messages.at(-1)!;
  const recover = () => post('/users/validatePasswordCode', { email: 'demo@example.com', code });
  expect((await recover()).body.result.email).toBe('demo@example.com');
  expect((await recover()).body.error_code).toBe('wrong_code');
});

test('nobody finds a code by trying', async () => {
  const { post } = testClient(sandbox);
  const email = 'demo@example.com';
  await post('/users/recoverPassword', { email });
  const { code } = sandbox.state.messages.at(-1)!;
  const recover = (tried: string) => post('/users/validatePasswordCode', { email, code: tried });
  for (let tries = 0; tries < 5; tries++) await recover('no');
  expect((await recover(code)).body.error_code).toBe('wrong_code');
  await post('/users/recoverPassword', { email });
  expect((await recover(sandbox.state.messages.at(-1)!.code)).status).toBe(200);
});

test('a social account signs in, and is registered the first time', async () => {
  const { post } = testClient(sandbox);
  const signIn = (method: string, token: string) => post('/users/signup/social', { method, token });
  expect((await signIn('google', 'google-new')).body.result.registration).toBe(true);
  expect((await signIn('google', 'google-new')).body.result.registration).toBe(false);
  expect((await signIn('facebook', 'facebook-without-email')).body.error_code).toBe('social_login_empty_email');
  expect((await signIn('google', 'made-up')).body.error_code).toBe('auth_login_error');
});
