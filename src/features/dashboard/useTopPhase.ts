import { selectIsAuthSuccess } from '#/core/app/appSelectors';
import { selectIsShowLottery } from '#/core/appInfo/accessLevels';
import { useHasBeen } from '#/core/components/useHasBeen';
import type { Phase } from '#/core/store/phases';
import { usePhase } from '#/core/store/usePhase';
import { useSelect } from '#/core/store/useSelect';
import { UserActions } from '#/core/user/userSlice';
import { useBalancePhase } from '#/features/balance/useBalancePhase';
import { LotteryActions } from '#/features/challenges/lotteriesSlice';
import { selectBagPhase } from '#/features/scanner/scannerSelectors';
import { selectStage } from './selectStage';

/** Ready once it is known which cards come first, and how high they are: they would push away what follows them. */
export function useTopPhase(): Phase {
  const hasStage = useSelect(selectStage) !== undefined;
  const hasLotteries = useSelect(selectIsShowLottery);
  const ofLotteries = usePhase(LotteryActions.getActiveLotteries);
  const phases = [useBalancePhase(), useSelect(selectBagPhase), hasLotteries && ofLotteries];
  // The blocks below fetch some of it again.
  const isKnown = useHasBeen(hasStage && !phases.includes('awaited'));

  const hasToken = useSelect(selectIsAuthSuccess);
  const hasTriedSignIn = usePhase(UserActions.autoLogin) !== 'awaited';
  if (isKnown) return 'ready';
  // Nothing is on its way before the service has taken the token.
  return hasTriedSignIn && !hasToken ? 'failed' : 'awaited';
}
