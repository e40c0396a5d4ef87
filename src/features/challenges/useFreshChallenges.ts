import { joinFetched, useFetched } from '#/core/store/useFetched';
import { ChallengeActions } from './challengesSlice';
import { LotteryActions } from './lotteriesSlice';

/** Challenges and lotteries, fetched each time that they become wanted. */
export function useFreshChallenges(areWanted: boolean) {
  const options = { isOn: areWanted, eachVisit: true };
  return joinFetched(
    useFetched(ChallengeActions.getChallenges, options),
    useFetched(LotteryActions.getActiveLotteries, options),
  );
}
