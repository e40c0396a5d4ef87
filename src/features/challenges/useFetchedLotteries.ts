import type { FetchConditions } from '#/core/store/useFetched';
import { useRefetchedAt } from '#/core/store/useRefetchedAt';
import { useSelect } from '#/core/store/useSelect';
import { selectActiveLottery } from './lotteriesSelectors';
import { LotteryActions } from './lotteriesSlice';

/** The lotteries that packages bring tickets for, until one ends. */
export function useFetchedLotteries(occasion: FetchConditions) {
  const ends = useSelect(selectActiveLottery).map(({ endDate }) => endDate);
  return useRefetchedAt(ends, LotteryActions.getActiveLotteries, occasion);
}
