import { selectIsShowLottery } from '#/core/appInfo/accessLevels';
import { useHasBeen } from '#/core/components/useHasBeen';
import { usePhase } from '#/core/store/usePhase';
import { useSelect } from '#/core/store/useSelect';
import { useBalancePhase } from '#/features/balance/useBalancePhase';
import { LotteryActions } from '#/features/challenges/lotteriesSlice';
import { selectBagPhase } from '#/features/scanner/scannerSelectors';
import { selectStage } from './selectStage';

/** Whether it is known which cards come first, and how high they are: they would push away what follows them. */
export function useIsTopKnown() {
  const hasStage = useSelect(selectStage) !== undefined;
  const hasLotteries = useSelect(selectIsShowLottery);
  const ofLotteries = usePhase(LotteryActions.getActiveLotteries);
  const phases = [useBalancePhase(), useSelect(selectBagPhase), hasLotteries && ofLotteries];
  // The blocks below fetch some of it again.
  return useHasBeen(hasStage && !phases.includes('awaited'));
}
