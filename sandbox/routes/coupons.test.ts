import { demoUser } from '../seed/users';
import { balanceOf } from '../ledger';
import { startSandbox, type RunningSandbox } from '../server';
import { testClient } from '../testClient';

let sandbox: RunningSandbox;
let client: ReturnType<typeof testClient>;

beforeAll(async () => {
  sandbox = await startSandbox();
  client = testClient(sandbox);
  await client.signIn();
});
afterAll(() => sandbox.stop());
beforeEach(() => sandbox.steer.reset());

const balance = () => balanceOf(sandbox.state, demoUser);
const redeem = (voucher_type_id: string) => client.post('/vouchers/redeem', { voucher_type_id });

test.each([
  ['tent', 'not_enough_points'],
  ['soap', 'voucher_sold_out'],
  ['coffee', 'voucher_interval_limit'],
  ['book', 'voucher_user_limit'],
  ['last-summer', 'voucher_not_found'],
])('%s is refused as %s, in words, and costs nothing', async (id, error_code) => {
  const before = balance();
  for (const { body } of [await client.post(`/vouchers/validate/${id}`), await redeem(id)]) {
    expect(body).toMatchObject({ error_code, extra_info: { title: expect.any(String), text: expect.any(String) } });
  }
  expect(balance()).toEqual(before);
});

test('the price is the service’s own, and a money voucher turns it into cash', async () => {
  const { points, cash } = balance();
  await client.post('/vouchers/redeem', { voucher_type_id: 'money-2', price: { points: 0 }, cashback: { cash: 99 } });
  expect(balance()).toMatchObject({ points: points - 190, cash: cash + 2 });
});

test('a daily coupon comes back the next day', async () => {
  sandbox.state.redeems.at(-1)!.date = new Date(Date.now() - 25 * 3_600_000).toISOString();
  expect((await redeem('coffee')).status).toBe(200);
});

test('a code is listed until it expires', async () => {
  const listed = async () =>
    (await client.get('/vouchers/redeem')).body.results.map(({ data }: any) => data.voucher_type_id); // eslint-disable-line @typescript-eslint/no-explicit-any
  await redeem('bun');
  await redeem('seeds');
  expect(await listed()).toEqual(['coffee', 'bun', 'seeds']);
  for (const one of sandbox.state.redeems) one.date = new Date(Date.now() - 16 * 60_000).toISOString();
  expect(await listed()).toEqual(['seeds']);
  sandbox.state.coupons.find(({ id }) => id === 'seeds')!.end = new Date(Date.now() - 25 * 3_600_000).toISOString();
  expect(await listed()).toEqual([]);
});

test('a shared coupon has a page for anybody, until it is taken back for its Coins', async () => {
  const { points } = balance();
  const { url } = (await client.post('/vouchers/url/', { voucher_type_id: 'seeds' })).body.result;
  expect(balance().points).toBe(points - 30);
  expect(await (await fetch(url)).text()).toContain(sandbox.state.redeems.at(-1)!.code);

  await client.get('/vouchers/url/rollback/seeds');
  await client.get('/vouchers/url/rollback/seeds');
  expect(balance().points).toBe(points);
  expect((await fetch(url)).status).toBe(404);
});

test('another user neither sees nor marks a redeem, and a gift opens once for a device', async () => {
  const friend = testClient(sandbox);
  await friend.signIn('friend@example.com', 'recycle2');
  expect((await friend.get('/vouchers/redeem')).body.results).toEqual([]);
  expect((await friend.send('PATCH', '/vouchers/redeem/setUsed/redeem-coffee', {})).status).toBe(404);

  const { points } = balance();
  const gift = { code: 'WELCOME', deviceUID: 'phone' };
  await client.post('/promotion/redeem', gift);
  for (const again of [client.post('/promotion/validate', gift), friend.post('/promotion/redeem', gift)]) {
    expect((await again).body.error_code).toBe('promotion_code_already_used');
  }
  expect(balance().points).toBe(points + 100);
});
