import { bankAccounts, offeredAccounts } from '../seed/banks';
import { friendUser } from '../seed/users';
import { startSandbox, type RunningSandbox } from '../server';
import { testClient } from '../testClient';

let sandbox: RunningSandbox;
let friend: ReturnType<typeof testClient>;

beforeEach(async () => {
  sandbox = await startSandbox();
  friend = testClient(sandbox);
  await friend.signIn(friendUser.email, friendUser.password);
});
afterEach(() => sandbox.stop());

const listed = async () => (await friend.get('/bank/accounts')).body.results;

test('nobody sees or deletes the account of another', async () => {
  expect(await listed()).toEqual([]);
  expect((await friend.send('DELETE', `/bank/accounts/${bankAccounts[0]!.id}`)).status).toBe(404);
  expect(sandbox.state.bankAccounts).toEqual(bankAccounts);
});

test('a visit to the selection page brings one account, later, and with its last digits only', async () => {
  const order = new URL((await friend.post('/trustly/selectAccount')).body.result.url).searchParams.get('order');
  const page = testClient({ ...sandbox, apiUrl: sandbox.url });
  const answers = [];
  for (const { account } of offeredAccounts)
    answers.push((await page.post(`/sandbox/accountOrders/${order}`, { account })).status);
  expect(answers).toEqual([200, 400]);

  const chosen = sandbox.state.accountOrders[0]!.chosen!;
  chosen.dueAt = Infinity;
  expect(await listed()).toEqual([]);
  chosen.dueAt = 0;
  expect(await listed()).toMatchObject([{ type: 'trustly', account: '4821' }]);
  expect(await listed()).toHaveLength(1);
});
