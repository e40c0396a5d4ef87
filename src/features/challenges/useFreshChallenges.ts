import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';
import { jointPhase } from '#/core/store/jointPhase';
import { usePhase } from '#/core/store/usePhase';
import { ChallengeActions } from './challengesSlice';
import { LotteryActions } from './lotteriesSlice';

/** Fetches challenges and lotteries each time that they become wanted, and tells how they stand. */
export function useFreshChallenges(areWanted: boolean) {
  const dispatch = useDispatch();
  const phase = jointPhase(usePhase(ChallengeActions.getChallenges), usePhase(LotteryActions.getActiveLotteries));

  function load() {
    dispatch(ChallengeActions.getChallenges());
    dispatch(LotteryActions.getActiveLotteries());
  }
  const loadNow = useEffectEvent(load);
  useEffect(() => {
    if (areWanted) loadNow();
  }, [areWanted]);

  return { phase, load };
}
