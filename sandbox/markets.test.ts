import { balanceOf } from './ledger';
import { countries } from './seed/countries';
import { markets } from './seed/markets';
import { startSandbox, type RunningSandbox } from './server';
import { testClient } from './testClient';

const TOMATOES = '9520001300233';

let sandbox: RunningSandbox;
beforeAll(async () => void (sandbox = await startSandbox()));
beforeEach(() => sandbox.steer.reset());
afterAll(() => sandbox.stop());

/** A new user, as the app of that country signs them up. */
async function signUp(country: string, email: string, referral_code?: string) {
  const client = testClient(sandbox);
  const account = { email, password: 'secret1', referral_code, app_data: { country } };
  const { body } = await client.post('/users/signup', account);
  return { ...client, user: body.result };
}

test.each([
  ['SE', 'SEK', { cash: 0.5, points: 0 }],
  ['DE', 'EUR', { cash: 0.5, points: 0 }],
  ['UK', 'GBP', { cash: 0.5, points: 0 }],
  ['AE', 'USD', { cash: 0, points: 5 }],
  ['BR', 'USD', { cash: 0, points: 5 }],
  ['constructor', 'USD', { cash: 0, points: 5 }],
])('%s promises and pays what its users can spend', async (country, currency, worth) => {
  const { get, post, user } = await signUp(country, 'new@example.com');
  expect(user.currency).toBe(currency);

  const brands = (await get('/brands', { 'accept-country': country })).body.results;
  const { price, points } = brands.find(({ _id }: { _id: string }) => _id === 'tuvan').data.package_types[0].data;
  expect({ cash: price, points }).toEqual(worth);

  const scan = (await post('/scans/pre', { code: TOMATOES, code_type: 'ean13' })).body.result;
  expect(scan.data.value).toMatchObject(worth);
  expect(scan.data.value.recycle_reward).toMatchObject([{ data: worth }]);
  await post('/scans/recycle', { stationId: 'stockholm-1', scanIds: [scan._id] });
  expect(balanceOf(sandbox.state, user)).toMatchObject(worth);
});

test('the worldwide market takes the phone numbers of all its countries', () => {
  const ofMarket = countries.filter(({ is_global }) => is_global).map(({ countryCode }) => countryCode);
  expect(markets.GLOBAL!.phoneCodes).toEqual(expect.arrayContaining(ofMarket));
});

test('a bag that is taken to a market without money brings Coins', async () => {
  const { post, send, user } = await signUp('SE', 'new@example.com');
  const scan = (await post('/scans/pre', { code: TOMATOES, code_type: 'ean13' })).body.result;
  await send('PATCH', '/users/appData', { app_data: { country: 'US' } });
  await post('/scans/recycle', { stationId: 'stockholm-1', scanIds: [scan._id] });
  expect(balanceOf(sandbox.state, user)).toMatchObject({ cash: 0, points: 5 });
});

test('only the campaign’s markets pay for a friend, and a gift brings Coins where there is no money', async () => {
  const inviters = [await signUp('DE', 'de@example.com'), await signUp('AE', 'ae@example.com')];
  for (const { user } of inviters) await signUp('SE', `friend.of.${user.email}`, user.invite_code);
  expect(inviters.map(({ user }) => balanceOf(sandbox.state, user).cash)).toEqual([20, 0]);

  const rewards = inviters.map(async ({ post, user }) => {
    const { body } = await post('/promotion/redeem', { code: 'JACKPOT', deviceUID: user.email });
    return body.result.reward;
  });
  expect(await Promise.all(rewards)).toEqual([
    { cash: 25, points: 3000 },
    { cash: 0, points: 3250 },
  ]);
});
