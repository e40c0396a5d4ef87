import { joinFetched } from '#/core/store/useFetched';
import { useFetchedLotteries } from './useFetchedLotteries';
import { useRenewedChallenges } from './useRenewedChallenges';

/** Challenges and lotteries, fetched each time that `isOn` turns true, and when a round ends or a lock opens. */
export function useFetchedChallenges(isOn: boolean) {
  const options = { isOn, eachVisit: true };
  return joinFetched(useRenewedChallenges(options), useFetchedLotteries(options));
}
