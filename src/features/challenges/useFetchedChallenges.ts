import { joinFetched } from '#/core/store/useFetched';
import { useRefetchedAt } from '#/core/store/useRefetchedAt';
import { useSelect } from '#/core/store/useSelect';
import { selectChallengesWithUserStatus } from './challengesSelectors';
import { ChallengeActions } from './challengesSlice';
import { useFetchedLotteries } from './useFetchedLotteries';

/** Challenges and lotteries, fetched each time that `isOn` turns true, and when a round ends or a lock opens. */
export function useFetchedChallenges(isOn: boolean) {
  const options = { isOn, eachVisit: true };
  const challenges = useSelect(selectChallengesWithUserStatus);
  const ends = challenges.flatMap(({ extraInfo }) => [extraInfo.completeByDate, extraInfo.unlockDate]);
  return joinFetched(useRefetchedAt(ends, ChallengeActions.getChallenges, options), useFetchedLotteries(options));
}
