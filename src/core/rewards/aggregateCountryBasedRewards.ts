import { countriesOf, sumOf, type RewardEntry, type RewardScheme } from './RewardScheme';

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
      featureFlags: rewards.flatMap(({ feature_flags = [] }) => feature_flags),
      badges: rewards.flatMap(({ badges = [] }) => badges),
    };
  }

  const forAll = list.find(({ data }) => !countriesOf(data).length);
  const reward = forAll?.data ?? forAll ?? {};
  const { cash = 0, points = 0, connectedPoints = 0, connected_points = 0, xp = 0, tickets = 0 } = reward;
  return {
    cash,
    points,
    connectedPoints: connectedPoints + connected_points,
    xp,
    tickets,
    countryCode: countriesOf(reward),
  };
}
