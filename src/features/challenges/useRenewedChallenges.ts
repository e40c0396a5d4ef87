import type { FetchConditions } from '#/core/store/useFetched';
import { useRefetchedAt } from '#/core/store/useRefetchedAt';
import { useSelect } from '#/core/store/useSelect';
import { selectChallengesWithUserStatus } from './challengesSelectors';
import { ChallengeActions } from './challengesSlice';

/** The challenges, until a round ends or a lock opens. */
export function useRenewedChallenges(occasion?: FetchConditions) {
  const challenges = useSelect(selectChallengesWithUserStatus);
  const ends = challenges.flatMap(({ extraInfo }) => [extraInfo.completeByDate, extraInfo.unlockDate]);
  return useRefetchedAt(ends, ChallengeActions.getChallenges, occasion);
}
