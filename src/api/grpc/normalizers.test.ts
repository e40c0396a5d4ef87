import { dayjs } from '#/core/dates/dayjs';
import { ChallengePayload } from '../proto/tobrin/gamification/v1/challenge';
import { GetLotteriesResponse, UsersChallengesHistoryResponse } from '../proto/tobrin/gamification/v1/service';
import {
  normalizeChallenge,
  normalizeChallengesHistory,
  normalizeLotteries,
  normalizeTokenCheck,
  normalizeUserStreak,
} from './normalizers';

test('a streak and its tasks get the names of their states; a number without a name gets none', () => {
  const tasks = [{ status: 1 }, { status: 9 }];
  expect(normalizeUserStreak({ results: [{ status: 2, tasks }] as never })).toEqual([
    { status: 'SUCCESS', tasks: [{ status: 'IN_PROGRESS' }, { status: undefined }] },
  ]);
  expect(normalizeUserStreak()).toEqual([]);
});

test.each([
  [-1, false],
  [0, true],
  [3, true],
  [4, false],
])('what began %i days ago is new: %s', (days, isNew) => {
  // Late in the evening, and over the night in which the clocks change.
  jest.useFakeTimers({ now: new Date('2026-03-31T23:30:00') });
  const startDate = dayjs().subtract(days, 'day').startOf('day').toISOString();
  expect(normalizeChallenge(ChallengePayload.create({ startDate })).extraInfo.isNew).toBe(isNew);
  jest.useRealTimers();
});

test('the user’s own state is a challenge’s status, and the history keeps what the service calls new', () => {
  const challenge = { status: 1, startDate: '', extraInfo: { challengeStatus: 'UNDER_REVIEW', isNew: true } };
  const state = { isChallenge: true, status: 'UNDER_REVIEW', challengeStatus: 'UNDER_REVIEW' };
  expect(normalizeChallenge(ChallengePayload.create(challenge))).toMatchObject({
    ...state,
    extraInfo: { isNew: false },
  });
  const history = UsersChallengesHistoryResponse.create({ results: [challenge] });
  expect(normalizeChallengesHistory(history)).toMatchObject([{ ...state, extraInfo: { isNew: true } }]);
});

test('a lottery gets names for its numbers', () => {
  const [lottery] = normalizeLotteries(GetLotteriesResponse.create({ results: [{ status: 1, payoutHandler: 1 }] }));
  expect(lottery).toMatchObject({ isLottery: true, status: 'DRAW_IN_PROGRESS', payoutHandler: 'MANUAL' });
  expect(lottery!.extraInfo).toEqual({ isNew: false });
});

test('only "VALID" is a valid token', () => {
  expect([
    normalizeTokenCheck({ status: 'VALID' }),
    normalizeTokenCheck({ status: 'valid' }),
    normalizeTokenCheck(),
  ]).toEqual([true, false, false]);
});
