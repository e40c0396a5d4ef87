import type { LotteryPrizeData } from '#/api/proto/tobrin/gamification/v1/lottery';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { formatPrize } from '#/core/rewards/formatPrize';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrency, selectUserExchangeRate } from '#/core/user/userSelectors';

export function usePrizeName(tier: LotteryPrizeData | undefined) {
  const rate = useSelect(selectUserExchangeRate);
  const currency = useSelect(selectCurrency);
  return useInLanguage(formatPrize)(tier?.prize ?? {}, rate, currency ?? '');
}
