import { weekend } from '../seed/shoppingLists';
import { demoUser, friendUser } from '../seed/users';
import { startSandbox, type RunningSandbox } from '../server';
import { testClient } from '../testClient';

const LIST = `/shoppingList/${weekend.id}`;

let sandbox: RunningSandbox;
let creator: ReturnType<typeof testClient>;
let guest: typeof creator;

beforeAll(async () => {
  sandbox = await startSandbox();
  [creator, guest] = [testClient(sandbox), testClient(sandbox)];
  await Promise.all([creator.signIn(friendUser.email, friendUser.password), guest.signIn()]);
});
afterAll(() => sandbox.stop());
beforeEach(() => sandbox.steer.reset());

const refusal = async (method: string, path: string, client = guest) =>
  (await client.send(method, path, method === 'PATCH' ? {} : undefined)).body.error_code;

test('only a link lets a user in, only the creator rules, and a removed member stays out', async () => {
  expect(await refusal('GET', LIST)).toBe('shoppingList_not_owned');
  expect(await refusal('PATCH', `${LIST}/members/accept`)).toBe('invitation_not_found');

  const { invite_link } = (await creator.send('PATCH', `/shoppingList/share/${weekend.id}`, {})).body.result.data;
  await guest.get(`/shoppingList/members/getByInviteLink/?${new URLSearchParams({ inviteLink: invite_link })}`);
  expect(await refusal('PATCH', `${LIST}/members/accept`)).toBeUndefined();
  expect(await refusal('DELETE', LIST)).toBe('shoppingList_not_creator');
  expect(await refusal('DELETE', `${LIST}/members/leave`, creator)).toBe('shoppingList_admin_stays');

  await creator.send('DELETE', `${LIST}/members/remove/${demoUser.id}`);
  expect(await refusal('PATCH', `${LIST}/members/accept`)).toBe('group_share_link_expired');
});

test.each([{ name: '' }, { amount: 0 }, { amount: 100 }, { amount: null }])('%j adds nothing', async (fault) => {
  const products = [{}, fault].map((one) => ({ name: 'Tea', amount: 1, ...one }));
  expect((await creator.post(`${LIST}/product/manually`, { products })).status).toBe(400);
  expect((await creator.get(LIST)).body.result.data.products).toHaveLength(weekend.products.length);
});
