import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useOnMount } from '#/core/components/useOnMount';
import { useSelect } from '#/core/store/useSelect';
import { ChallengeActions } from './challengesSlice';
import { selectLoadingChallengesAndLotteries } from './combinedSelectors';
import { LotteryActions } from './lotteriesSlice';

/** Fetches challenges and lotteries each time that they become wanted, and tells whether to wait for them. */
export function useFreshChallenges(areWanted: boolean) {
  const dispatch = useDispatch();
  const isLoading = useSelect(selectLoadingChallengesAndLotteries);

  useEffect(() => {
    if (!areWanted) return;
    dispatch(ChallengeActions.getChallenges());
    dispatch(LotteryActions.getActiveLotteries());
  }, [dispatch, areWanted]);

  // Cards that were drawn before the first fetch would be gone with the next frame.
  const [isNew, setIsNew] = useState(true);
  useOnMount(() => setIsNew(false));
  return { isLoading: isLoading || isNew };
}
