import { getStreakDailyImage } from './streakPictures';

const inHours = (hours: number) => new Date(Date.now() + hours * 60 * 60 * 1000).toISOString();

test.each([
  [14, 'SUCCESS', undefined, 'streakTwoWeeks'],
  [13, 'SUCCESS', inHours(1), 'streakWeek'],
  [7, 'SUCCESS', undefined, 'streakWeek'],
  [6, 'SUCCESS', undefined, 'streakFirstDays'],
  [0, 'SUCCESS', undefined, 'streakInactive'],
  [8, 'IN_PROGRESS', inHours(11), 'streakExpiring'],
  [8, 'IN_PROGRESS', inHours(13), 'streakInactive'],
  [8, 'FAILED', inHours(-1), 'streakExpiring'],
] as const)('day %d, %s until %s: %s', (streakInRow, status, expireAt, picture) => {
  expect(getStreakDailyImage(streakInRow, status, expireAt)).toBe(picture);
});

test('a list shows what a streak has come to, also while the day is open', () => {
  expect(getStreakDailyImage(8, 'IN_PROGRESS', inHours(13), 'list')).toBe('streakWeek');
});
