import { neighbours } from '../seed/households';
import { demoUser, friendUser } from '../seed/users';
import { startSandbox, type RunningSandbox } from '../server';
import { testClient } from '../testClient';

const BAG = `/group/${neighbours.id}`;

let sandbox: RunningSandbox;
let guest: ReturnType<typeof testClient>;
let creator: typeof guest;

beforeAll(async () => {
  sandbox = await startSandbox();
  [guest, creator] = [testClient(sandbox), testClient(sandbox)];
  await guest.signIn();
  await creator.signIn(friendUser.email, friendUser.password);
});
beforeEach(() => sandbox.steer.reset());
afterAll(() => sandbox.stop());

const refusalOf = async (answer: ReturnType<typeof guest.get>) => (await answer).body.error_code;
const accept = () => guest.send('PATCH', `${BAG}/members/accept`, {});
const scanIntoBag = () => guest.post('/scans/multi_pre', { items: [{ code: '1' }], groupId: neighbours.id });
const share = async () =>
  (await creator.send('PATCH', `/group/share/${neighbours.id}`, {})).body.result.data.invite_link;
const open = (inviteLink: string, by = guest) =>
  by.get(`/group/members/getByInviteLink/?${new URLSearchParams({ inviteLink })}`);

test('a stranger can neither see a bag, nor fill it, nor join it without a link', async () => {
  expect(await refusalOf(guest.get(BAG))).toBe('group_not_owned');
  expect(await refusalOf(scanIntoBag())).toBe('group_not_owned');
  expect(await refusalOf(accept())).toBe('invitation_not_found');
});

test('a link is refused to its maker, for a full bag, and once it has expired', async () => {
  const link = await share();
  expect(await refusalOf(open(link, creator))).toBe('group_cannot_invite_yourself');
  await open(link);
  sandbox.state.households[0]!.members.push(1, 2, 3, 4, 5, 6, 7, 8, 9);
  expect(await refusalOf(accept())).toBe('group_max_members');
  sandbox.state.households[0]!.members.pop();
  sandbox.steer.expireInvitations();
  expect(await refusalOf(accept())).toBe('group_share_link_expired');
  expect(await share()).not.toBe(link);
});

test('only the creator manages a bag; who is removed keeps their packages and stays out', async () => {
  await open(await share());
  await accept();
  await scanIntoBag();
  expect((await creator.get('/scans/pre')).body.results).toHaveLength(1);
  expect(await refusalOf(guest.send('DELETE', BAG))).toBe('group_not_admin');

  await creator.send('DELETE', `${BAG}/members/remove/${demoUser.id}`);
  expect((await creator.get('/scans/pre')).body.results).toEqual([]);
  expect((await guest.get('/scans/pre')).body.results).toMatchObject([
    { data: { enums: { recycle_bag_type: 'PRIVATE' } } },
  ]);
  expect(await refusalOf(accept())).toBe('group_share_link_expired');
});
