import { countriesOf, sumOf, type RewardEntry, type RewardRecord, type RewardScheme } from './RewardScheme';

/** The sum of the rewards meant for this market, else the first reward that is meant for all. */
export function aggregateCountryBasedRewards(
  entries: RewardEntry | RewardEntry[] | null | undefined,
  market: string,
): RewardScheme | undefined {
  if (!entries) return undefined;
  const list = [entries].flat();

  const rewards = list.flatMap(({ data }) => (data && countriesOf(data).includes(market) ? [data] : []));
  if (rewards.length) {
    return {
      cash: sumOf(rewards, 'cash'),
      points: sumOf(rewards, 'points'),
      connectedPoints: sumOf(rewards, 'connected_points'),
      xp: sumOf(rewards, 'xp'),
      tickets: sumOf(rewards, 'tickets'),
      countryCode: countriesOf(rewards.at(-1)),
      featureFlags: rewards.flatMap(({ feature_flags }) => feature_flags ?? []),
      badges: rewards.flatMap(({ badges }) => badges ?? []),
    };
  }

  const forAll = list.find(({ data }) => !countriesOf(data).length);
  const reward: RewardRecord = forAll?.data ?? forAll ?? {};
  return {
    cash: reward.cash ?? 0,
    points: reward.points ?? 0,
    connectedPoints: (reward.connectedPoints ?? 0) + (reward.connected_points ?? 0),
    xp: reward.xp ?? 0,
    tickets: reward.tickets ?? 0,
    countryCode: countriesOf(reward),
  };
}
