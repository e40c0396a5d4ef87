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

test('changes only what was sent', async () => {
  sandbox.state.users[0]!.date_of_birth = null;
  await client.send('PATCH', '/users', { first_name: 'Green', date_of_birth: '02-29-2000' });
  const again = await client.send('PATCH', '/users', { first_name: 'Young', date_of_birth: '03-01-2000' });
  expect(again.body.error_code).toBe('date_of_birth_locked');
  await client.send('PATCH', '/users/preferences', { enable_email: true });
  const { result } = (await client.get('/users/profile')).body;
  expect(result).toMatchObject({ first_name: 'Green', last_name: 'Recycler', preferences: { enable_email: true } });
  expect(result.date_of_birth).toMatch(/^2000-02-29/);
});

test('tells of another user what a sender of coins needs, no more', async () => {
  const { result } = (await client.get('/users/profile?email=Friend@example.com')).body;
  expect(Object.keys(result).sort()).toEqual([
    'email',
    'first_name',
    'fullname',
    'id',
    'img',
    'last_name',
    'pk_accounts_id',
  ]);
  expect((await client.get('/users/profile?email=x@example.com')).body.error_code).toBe('profile_user_not_found');
});
