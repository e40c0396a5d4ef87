import type { RewardEntry, RewardRecord } from './RewardScheme';

const NO_REWARD: RewardRecord = { cash: 0, points: 0, xp: 0, connected_points: 0 };

/** The first reward that is meant for this market or for all, as the server sent it. */
export function getRewardData(entries: RewardEntry[] | null | undefined, market: string): RewardRecord {
  const entry = entries?.find(({ data }) => data && (!data.country_code?.length || data.country_code.includes(market)));
  return entry?.data ?? NO_REWARD;
}
