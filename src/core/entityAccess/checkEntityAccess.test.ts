import { AppConfig } from '../config/AppConfig';
import { checkEntityAccess } from './checkEntityAccess';
import { getAchievedTrophies } from './getAchievedTrophies';
import { getAvailableTrophiesNumber } from './getAvailableTrophiesNumber';

const NO_AGE = null;

test.each([
  ['user_id_ends_with', { user_id: '7,42' }, [1007, 142], [70]],
  ['user_id_exact_list', { user_id: '12, 15' }, [12, 15], [125]],
  ['user_id_gte', { user_id: '100' }, [100, 1000], [99]],
  ['user_id_lte', { user_id: '100' }, [99, 100], [1000]],
  ['user_id_ends_with', undefined, [], [1]],
  ['campaign_referral', undefined, [1], []],
])('%s %j', (type, extra, passing, refused) => {
  const passes = (userId: number) => checkEntityAccess([{ type, extra }], userId, NO_AGE);
  expect(passing.filter(passes)).toEqual(passing);
  expect(refused.filter(passes)).toEqual([]);
});

test.each([
  ['age_gte', 18, [NO_AGE, 18], [17]],
  ['age_lte', 18, [NO_AGE, 18], [19]],
  ['age_undefined', undefined, [0, 18], [NO_AGE]],
])('%s %s', (type, age, passing, refused) => {
  const passes = (userAge: number | null) => checkEntityAccess([{ type, extra: { age } }], 1, userAge);
  expect(passing.filter(passes)).toEqual(passing);
  expect(refused.filter(passes)).toEqual([]);
});

test('every rule must pass, and no rules refuse nobody', () => {
  const user = { type: 'user_id_gte', extra: { user_id: '10' } };
  const thisVersion = { type: 'app_version_gte', extra: { app_version: AppConfig.version } };
  const later = { type: 'app_version_gte', extra: { app_version: '1000.0.0' } };
  expect(checkEntityAccess([user, thisVersion], 10, NO_AGE)).toBe(true);
  expect(checkEntityAccess([user, later], 10, NO_AGE)).toBe(false);
  expect(checkEntityAccess(undefined, 10, NO_AGE)).toBe(true);
});

test('achieved trophies by their type, oldest first', () => {
  const late = { trophy_type: 'level_based', achievedAt: '2024-05-02T00:00:00Z', extraInfo: { level: 1 } };
  const early = { trophy_type: 'image_recycling', achievedAt: '2024-05-01T00:00:00Z', userLevel: 2 };
  const recurring = { trophy_type: 'recurring', recurringAmount: 1 };
  const open = [
    { trophy_type: 'image_recycling', achievedAt: '2024-05-01T00:00:00Z', userLevel: 1 },
    { trophy_type: 'level_based', extraInfo: { level: 1 } },
    { trophy_type: 'recurring', achievedAt: '2024-05-01T00:00:00Z' },
  ];
  expect(getAchievedTrophies([late, ...open, early, recurring])).toEqual([recurring, early, late]);
});

test('counts the challenges that the user finds in the list', () => {
  const shown = { challenge: {}, isChallengeBetweenStartAndEndDate: true, show_in_list: true };
  const forOthers = { ...shown, accessAndCampaign: [{ type: 'user_id_gte', extra: { user_id: '10' } }] };
  const groups = [undefined, {}, { data: [shown, { ...shown, show_in_list: false }] }, { data: [shown, forOthers] }];
  expect(getAvailableTrophiesNumber(groups, 1, NO_AGE)).toBe(2);
});
