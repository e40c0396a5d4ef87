import { countriesOf, sumOf, type RewardEntry, type RewardRecord, type RewardScheme } from './RewardScheme';

/** The amounts of an entry. Gamification messages tell whole units of money, and the exact amount beside them. */
function recordOf({ data, ...own }: RewardEntry): RewardRecord {
  const record = data ?? own;
  return { ...record, cash: record.cashFloat || record.cash };
}

const connectedPointsOf = (records: RewardRecord[]) =>
  sumOf(records, 'connectedPoints') + sumOf(records, 'connected_points');

/**
 * The sum of the rewards meant for this market, else the first reward that is meant for all. Of gamification messages
 * the first entry counts where none is for either.
 */
export function aggregateCountryBasedRewards(
  entries: RewardEntry | RewardEntry[] | null | undefined,
  market: string,
): RewardScheme | undefined {
  if (!entries) return undefined;
  const list = [entries].flat();
  const records = list.map(recordOf);

  const rewards = records.filter((record) => countriesOf(record).includes(market));
  if (rewards.length) {
    return {
      cash: sumOf(rewards, 'cash'),
      points: sumOf(rewards, 'points'),
      connectedPoints: connectedPointsOf(rewards),
      xp: sumOf(rewards, 'xp'),
      tickets: sumOf(rewards, 'tickets'),
      countryCode: countriesOf(rewards.at(-1)),
      featureFlags: rewards.flatMap(({ feature_flags }) => feature_flags ?? []),
      badges: rewards.flatMap(({ badges }) => badges ?? []),
    };
  }

  const forAll = records.find((record) => !countriesOf(record).length);
  const reward = forAll ?? records.find((_record, index) => !list[index]!.data) ?? {};
  return {
    cash: reward.cash ?? 0,
    points: reward.points ?? 0,
    connectedPoints: connectedPointsOf([reward]),
    xp: reward.xp ?? 0,
    tickets: reward.tickets ?? 0,
    countryCode: countriesOf(reward),
  };
}
