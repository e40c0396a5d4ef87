import { selectAccessLevelReferral } from '#/core/appInfo/accessLevels';
import { useSelect } from '#/core/store/useSelect';
import { selectInvitedAmount } from '#/features/balance/balanceSelectors';
import { useMoney } from '#/features/balance/useMoney';

const USUAL_LIMIT = 5;

/** The terms of the referral campaign in the user's money, and how far the user has come. */
export function useReferralCampaign() {
  const { endDate, extra } = useSelect(selectAccessLevelReferral) ?? {};
  const invited = useSelect(selectInvitedAmount) ?? 0;
  const money = useMoney();
  const limit = extra?.limit ?? USUAL_LIMIT;
  const reward = extra?.reward ?? 0;
  return {
    invited,
    limit,
    endDate,
    isLimitReached: invited >= (extra?.limit ?? Infinity),
    /** For one friend, without the currency's mark. */
    reward: money.fromBaseRounded(reward),
    total: money.format(money.fromBaseRounded(limit * reward)),
  };
}
