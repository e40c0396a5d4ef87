import { dayjs } from '#/core/dates/dayjs';
import { normalizeOneTrophy, normalizeTrophy, normalizeUserTrophies } from './trophy';

const now = dayjs('2024-05-10T12:00:00');
const days = (count: number) => now.add(count, 'day').toISOString();

beforeEach(() => void jest.useFakeTimers({ now: now.toDate() }));
afterEach(() => void jest.useRealTimers());

const achievement = {
  system_id: 'a1',
  name: 'Glass week',
  order: 2,
  type_interval: 'INFINITY',
  user_redeem_interval: 1,
  check_date: true,
  start_date: days(-1),
  end_date: days(1),
};

const challenge = {
  ...achievement,
  id: 'a1',
  range: { from: expect.any(String), to: now.add(1, 'day').endOf('day').toDate() },
  isNew: true,
  isChallengeBetweenStartAndEndDate: true,
  start_date: now.subtract(1, 'day').startOf('day').format(),
  end_date: now.add(1, 'day').endOf('day').format(),
};

test("the user's trophies keep their fields and get whole challenges", () => {
  const answer = {
    success: true,
    serverDateTime: 'now',
    result: { permission_flags: ['remove_cap'], recycleHistory: [], trophies: [{ status: 'SUCCESS', achievement }] },
  };
  expect(normalizeUserTrophies(answer as never, 'SE')).toEqual({
    success: true,
    result: {
      permission_flags: ['remove_cap'],
      challengePreferences: [],
      recycleHistory: [],
      trophies: [{ status: 'SUCCESS', achievement: challenge }],
    },
  });
});

test('a list of challenges follows their order', () => {
  const results = [
    { _id: 'a1', data: achievement },
    { _id: 'a2', data: { order: 1 } },
  ];
  const { result } = normalizeTrophy({ success: true, results }, 'SE', {});
  expect(result).toMatchObject([{ id: 'a2', isChallengeBetweenStartAndEndDate: true }, challenge]);
});

test.each([
  { start: 0, isNew: true },
  { start: -14, isNew: true },
  { start: -15, isNew: false },
  { start: 1, isNew: false },
])('a challenge that starts on day $start is new: $isNew', ({ start, isNew }) => {
  const data = { order: 1, start_date: days(start), end_date: days(30) };
  expect(normalizeOneTrophy({ _id: 'a1', data }, 'SE').isNew).toBe(isNew);
});

test.each([
  { check_date: false, end: -1, isOpen: true },
  { check_date: true, end: -1, isOpen: false },
  { check_date: true, end: 0, isOpen: true },
])('with check_date $check_date a challenge that ends on day $end is open: $isOpen', ({ check_date, end, isOpen }) => {
  const data = { order: 1, check_date, start_date: days(-20), end_date: days(end) };
  expect(normalizeOneTrophy({ _id: 'a1', data }, 'SE').isChallengeBetweenStartAndEndDate).toBe(isOpen);
});
