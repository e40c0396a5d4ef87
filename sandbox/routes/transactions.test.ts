import { balanceIdOf, balanceOf } from '../ledger';
import { campaign, charities } from '../seed/charities';
import { demoUser, euroUser, friendUser, type User } from '../seed/users';
import { startSandbox, type RunningSandbox } from '../server';
import { sign } from '../signedText';
import { testClient } from '../testClient';

const mockSecret = 'the secret of .env';
jest.mock('../../tools/signingKey', () => ({
  ...jest.requireActual('../../tools/signingKey'),
  debugKey: () => mockSecret,
}));

let sandbox: RunningSandbox;
beforeAll(async () => void (sandbox = await startSandbox()));
afterAll(() => sandbox.stop());
beforeEach(() => sandbox.steer.reset());

const own = (user: User) => ({ balance_id: balanceIdOf(user), account_id: user.id });
const to = (account_email: string) => ({ account_email });

async function pay(user: User, target: object, value: object, { key = sandbox.signingKey, source = own(user) } = {}) {
  const client = testClient(sandbox);
  await client.signIn(user.email, user.password);
  const record = { source, target, value: { cash: 0, points: 0, type: 'transfers', country_code: 'SE', ...value } };
  const { body } = await client.post('/transactions/simple', { transaction_token: sign(record, key) });
  return body.error_code ?? 'paid';
}

function coinsOnlyUser() {
  const user = sandbox.state.users.find(({ id }) => id === friendUser.id)!;
  user.app_data.country = 'BR';
  return user;
}

test('a transfer leaves one history and enters the other', async () => {
  const before = balanceOf(sandbox.state, demoUser);
  expect(await pay(demoUser, to(friendUser.email), { points: '2.5' })).toBe('paid');
  expect(balanceOf(sandbox.state, demoUser)).toMatchObject({ points: before.points - 2.5, transferred_coins: 2.5 });
  expect(balanceOf(sandbox.state, friendUser)).toMatchObject({ points: 2.5, transfers: 0 });
  const parties = { type: 'transfers', from: 'Demo Recycler', to: 'Friendly Neighbour' };
  expect(sandbox.state.history.slice(-2)).toMatchObject([
    { ...parties, owner: demoUser.id, points: -2.5 },
    { ...parties, owner: friendUser.id, points: 2.5 },
  ]);
});

test('the history names both parties as the app does now', async () => {
  const friend = testClient(sandbox);
  await friend.signIn(friendUser.email, friendUser.password);
  const parties = async () => {
    const { from, to } = (await friend.get('/users/history')).body.results[0];
    return [from, to];
  };
  await pay(demoUser, to(friendUser.email), { points: 5 });
  expect(await parties()).toEqual(['Demo Recycler', 'Friendly Neighbour']);
  await friend.send('PATCH', '/users', { first_name: '', last_name: 'Flitt', fullname: 'Flitt' });
  expect(await parties()).toEqual(['Demo Recycler', `Flitt #${friendUser.id}`]);
  sandbox.state.users = sandbox.state.users.filter(({ id }) => id !== demoUser.id);
  expect(await parties()).toEqual(['Demo Recycler', `Flitt #${friendUser.id}`]);
});

test('a phone’s debug build signs with a secret of its own', async () => {
  expect(await pay(demoUser, to(friendUser.email), { points: 5 }, { key: mockSecret })).toBe('paid');
});

test.each<[string, () => Promise<string>]>([
  ['invalid_signature', () => pay(demoUser, to(friendUser.email), { points: 5 }, { key: 'another key' })],
  ['wrong_source', () => pay(euroUser, to(friendUser.email), { points: 5 }, { source: own(demoUser) })],
  ['insufficient_funds', () => pay(euroUser, to(friendUser.email), { cash: 300.01 })],
  ['invalid_amount', () => pay(demoUser, to(friendUser.email), { cash: -30 })],
  ['invalid_amount', () => pay(demoUser, own(demoUser), { cash: 30, type: 'redeems' })],
  ['amount_too_low', () => pay(demoUser, to(friendUser.email), { cash: 19.99 })],
  ['amount_too_low', () => pay(demoUser, to(friendUser.email), { cash: 1, country_code: 'constructor' })],
  ['transfer_to_self', () => pay(demoUser, to('Demo@example.com'), { points: 5 })],
  ['recipient_without_money', () => pay(demoUser, to(coinsOnlyUser().email), { cash: 30 })],
  ['bank_account_not_found', () => pay(demoUser, own(demoUser), { account_id: -1, cash: -30, type: 'redeems' })],
  ['invalid_transaction', () => pay(demoUser, to(friendUser.email), { points: 5, type: 'referral' })],
])('%s books nothing', async (code, attempt) => {
  const { length } = sandbox.state.history;
  expect(await attempt()).toBe(code);
  expect(sandbox.state.history).toHaveLength(length);
});

test('what comes back of a transaction is nobody’s access token', async () => {
  const client = testClient(sandbox);
  await client.signIn(euroUser.email, euroUser.password);
  const claims = { account_id: demoUser.id, session: 'any', issued_at: Date.now(), expires_in: Date.now() + 60_000 };
  const gift = {
    source: own(euroUser),
    target: to(friendUser.email),
    value: { type: 'transfers', cash: 30, points: 0 },
  };
  const transaction_token = sign({ ...gift, ...claims }, sandbox.signingKey);
  const { result } = (await client.post('/transactions/build', { transaction_token })).body;
  expect(result).toBeTruthy();
  expect((await client.get('/users/profile', { authorization: result })).status).toBe(401);
});

test('euros are spent to the last cent', async () => {
  const donate = (euros: number) => pay(euroUser, to(charities[0]!.email), { cash: euros / 0.088, type: 'donations' });
  expect([await donate(2), await donate(24.41), await donate(24.4)]).toEqual(['paid', 'insufficient_funds', 'paid']);
  expect(balanceOf(sandbox.state, euroUser).cash).toBeCloseTo(0, 10);
});

test('the Coins of a drop-off are donated once, while the campaign lasts', async () => {
  const { receipt_id } = sandbox.state.history.find(({ type }) => type === 'scans')!;
  const value = { points: 5, type: 'donation_campaign', donation_campaign_id: campaign._id, receipt_id };
  const donate = (user: User) => pay(user, to(campaign.company.email), value);
  expect([await donate(euroUser), await donate(demoUser), await donate(demoUser)]).toEqual([
    'receipt_not_found',
    'paid',
    'already_donated',
  ]);

  const client = testClient(sandbox);
  await client.signIn();
  const isActive = async () => (await client.get('/charities/campaign')).body.result.data.active;
  expect(await isActive()).toBe(true);
  sandbox.state.campaign.end_date = new Date().toISOString();
  expect(await isActive()).toBe(false);
});
