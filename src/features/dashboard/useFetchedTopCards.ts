import { selectIsAuthSuccess } from '#/core/app/appSelectors';
import { selectIsShowLottery } from '#/core/appInfo/accessLevels';
import { useHasBeen } from '#/core/components/useHasBeen';
import { useIsHeldBack } from '#/core/components/useIsHeldBack';
import { useFetched, type Fetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { UserActions } from '#/core/user/userSlice';
import { useFetchedBalance } from '#/features/balance/useFetchedBalance';
import { ChallengeActions } from '#/features/challenges/challengesSlice';
import { selectIsGettingStartedAchieved } from '#/features/challenges/combinedSelectors';
import { useFetchedLotteries } from '#/features/challenges/useFetchedLotteries';
import { useFetchedBag } from '#/features/scanner/useFetchedBag';
import { StationsActions } from '#/features/stations/stationsSlice';
import { selectGettingStartedStage } from './selectGettingStartedStage';

/** Ready once it is known which cards come first, and how high they are, or when that takes too long. */
export function useFetchedTopCards(): Fetched {
  const hasLotteries = useSelect(selectIsShowLottery);
  const bag = useFetchedBag({ eachVisit: true });
  const balance = useFetchedBalance();
  const lotteries = useFetchedLotteries({ isOn: hasLotteries });
  const isAwaited = [bag, balance, ...(hasLotteries ? [lotteries] : [])].some(({ phase }) => phase === 'awaited');

  const isAchieved = useSelect(selectIsGettingStartedAchieved);
  useFetched(ChallengeActions.getChallenges);
  useFetched(UserActions.getUserRecycleHistory);
  useFetched(StationsActions.getMyStations, { isOn: !isAchieved });
  const hasStage = useSelect(selectGettingStartedStage) !== undefined;

  const isKnown = hasStage && !isAwaited;
  const hasToken = useSelect(selectIsAuthSuccess);
  const isHeldBack = useIsHeldBack(hasToken && !isKnown);
  // The blocks below fetch some of it again.
  if (useHasBeen(isKnown || (hasToken && !isHeldBack))) return { ...bag, phase: 'ready' };
  return hasToken ? { ...bag, phase: 'awaited' } : bag;
}
