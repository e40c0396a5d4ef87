import { newStation } from '../seed/stations';
import { demoUser, friendUser } from '../seed/users';
import { startSandbox, type RunningSandbox } from '../server';
import { testClient } from '../testClient';

let sandbox: RunningSandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
});
afterAll(() => sandbox.stop());

test('a deleted user leaves only what belongs to others or serves everybody', async () => {
  const { state } = sandbox;
  const place = { name: 'Bins', address: '', position: [59, 18] as [number, number], owner: demoUser.id };
  state.stations = [
    newStation({ ...place, id: 'private', public: false }),
    newStation({ ...place, id: 'under review', public: true, status: 'PENDING' }),
    newStation({ ...place, id: 'public', public: true, status: 'APPROVED' }),
    newStation({ ...place, id: 'next door', public: false, owner: friendUser.id }),
  ];
  const members = [demoUser.id, friendUser.id];
  state.shoppingLists = members.map((owner) => ({ ...state.shoppingLists[0]!, id: `of ${owner}`, owner, members }));

  const client = testClient(sandbox);
  await client.signIn();
  await client.send('POST', '/users/deleteAccount', { reasons: [] });

  expect(state.stations.map(({ _id }) => _id)).toEqual(['public', 'next door']);
  expect(state.shoppingLists).toMatchObject([{ owner: friendUser.id, members: [friendUser.id] }]);
});
