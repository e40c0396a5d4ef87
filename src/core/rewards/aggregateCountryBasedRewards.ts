import { countriesOf, sumOf, type RewardEntry, type RewardRecord, type RewardScheme } from './RewardScheme';

/** The amounts of an entry. Gamification messages tell whole units of money, and the exact amount beside them. */
function recordOf({ data, ...own }: RewardEntry): RewardRecord {
  const record = data ?? own;
  return { ...record, cash: record.cashFloat || record.cash };
}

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

  const own = records.filter((record) => countriesOf(record).includes(market));
  const forAll = records.find((record) => !countriesOf(record).length);
  const rewards = own.length ? own : [forAll ?? records.find((_record, index) => !list[index]!.data) ?? {}];
  return {
    cash: sumOf(rewards, 'cash'),
    points: sumOf(rewards, 'points'),
    connectedPoints: sumOf(rewards, 'connectedPoints') + sumOf(rewards, 'connected_points'),
    xp: sumOf(rewards, 'xp'),
    tickets: sumOf(rewards, 'tickets'),
    countryCode: countriesOf(rewards.at(-1)),
    ...(own.length > 0 && {
      featureFlags: own.flatMap(({ feature_flags }) => feature_flags ?? []),
      badges: own.flatMap(({ badges }) => badges ?? []),
    }),
  };
}
