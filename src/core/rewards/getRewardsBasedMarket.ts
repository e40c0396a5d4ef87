import { sumOf, type RewardScheme } from './RewardScheme';

type Scheme = Partial<RewardScheme>;

/** The sum of the schemes meant for this market, else of those meant for all. */
export function getRewardsBasedMarket(schemes: Scheme[] | null | undefined, market: string) {
  if (!schemes) return undefined;
  const own = schemes.filter(({ countryCode }) => countryCode?.includes(market));
  const chosen = own.length ? own : schemes.filter(({ countryCode }) => !countryCode?.length);
  return {
    cash: sumOf(chosen, 'cash'),
    points: sumOf(chosen, 'points'),
    connectedPoints: sumOf(chosen, 'connectedPoints'),
    xp: sumOf(chosen, 'xp'),
    countryCode: chosen.at(-1)?.countryCode ?? [],
    featureFlags: chosen.flatMap(({ featureFlags = [] }) => featureFlags),
    badges: chosen.flatMap(({ badges = [] }) => badges),
  };
}
