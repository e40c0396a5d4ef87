import { aggregateCountryBasedRewards } from './aggregateCountryBasedRewards';
import { getRewardData } from './getRewardData';
import { getRewardsBasedMarket } from './getRewardsBasedMarket';

const entries = [
  { data: { cash: 1, points: 5, connected_points: 2, feature_flags: ['a'], country_code: ['SE'] } },
  { data: { cash: 9, points: 9, connected_points: 1, country_code: [] } },
  { data: { cash: 2, tickets: 3, xp: 4, badges: ['b'], country_code: ['SE', 'FI'] } },
];

test('sums the rewards meant for the market', () => {
  expect(aggregateCountryBasedRewards(entries, 'SE')).toEqual({
    cash: 3,
    points: 5,
    connectedPoints: 2,
    xp: 4,
    tickets: 3,
    countryCode: ['SE', 'FI'],
    featureFlags: ['a'],
    badges: ['b'],
  });
  expect(getRewardData(entries, 'FI')).toBe(entries[1]!.data);
});

test('another market gets the first reward meant for all', () => {
  const forAll = { cash: 9, points: 9, connectedPoints: 1, xp: 0, tickets: 0, countryCode: [] };
  expect(aggregateCountryBasedRewards(entries, 'NO')).toEqual(forAll);
  expect(aggregateCountryBasedRewards({ cash: 9, points: 9, connectedPoints: 1 }, 'NO')).toEqual(forAll);
});

test('of a gamification message the rewards of the market count, to the cent', () => {
  const entries = [
    { cash: 90, points: 90, countryCode: ['US'] },
    { cash: 2, cashFloat: 2.5, connectedPoints: 4, countryCode: ['SE', 'NO'] },
    { points: 1, countryCode: ['SE'] },
  ];
  expect(aggregateCountryBasedRewards(entries, 'SE')).toMatchObject({ cash: 2.5, points: 1, connectedPoints: 4 });
  expect(aggregateCountryBasedRewards(entries, 'NO')).toMatchObject({ cash: 2.5, points: 0 });
  expect(aggregateCountryBasedRewards(entries, 'DE')).toMatchObject({ cash: 90, points: 90 });
});

test('null counts as missing', () => {
  const own = { country_code: ['SE'], xp: 2, cash: null, feature_flags: null, badges: null };
  const entries = [{ data: null, xp: null, points: 3 }, { data: own }];
  expect(aggregateCountryBasedRewards(entries, 'SE')).toMatchObject({ xp: 2, cash: 0, featureFlags: [], badges: [] });
  expect(aggregateCountryBasedRewards(entries, 'NO')).toMatchObject({ xp: 0, points: 3 });
});

test('without rewards there is nothing to sum', () => {
  const nothing = { cash: 0, points: 0, connectedPoints: 0, xp: 0, tickets: 0, countryCode: [] };
  expect(aggregateCountryBasedRewards([], 'SE')).toEqual(nothing);
  expect(aggregateCountryBasedRewards([entries[0]!], 'NO')).toEqual(nothing);
  expect(aggregateCountryBasedRewards(undefined, 'SE')).toBeUndefined();
  expect(getRewardData(undefined, 'SE')).toEqual({ cash: 0, points: 0, xp: 0, connected_points: 0 });
});

test('sums schemes for their market, else all that are meant for every market', () => {
  const schemes = [
    { cash: 1, connectedPoints: 1, countryCode: ['SE'] },
    { cash: 2, points: 1, badges: ['b'], countryCode: [] },
    { cash: 4, countryCode: [] },
  ];
  expect(getRewardsBasedMarket(schemes, 'SE')).toMatchObject({ cash: 1, connectedPoints: 1, countryCode: ['SE'] });
  expect(getRewardsBasedMarket(schemes, 'NO')).toMatchObject({ cash: 6, points: 1, badges: ['b'], countryCode: [] });
});
