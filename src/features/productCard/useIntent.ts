import type { GpcCategory } from '#/api/records/scan';
import { useToday } from '#/core/dates/useToday';
import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import { selectVouchersReceiptsWithAB } from '#/features/cashback/receiptsSelectors';
import { selectChallengesWithUserStatus } from '#/features/challenges/challengesSelectors';
import { selectActiveLottery } from '#/features/challenges/lotteriesSelectors';
import { filterBasedOnTime } from '#/features/coupons/availability';
import { selectVouchersWithAB } from '#/features/coupons/couponListSelectors';
import { selectNextPossibleRedeemsReceipts } from '#/features/coupons/redeemsSelectors';
import { findIntent, useTrophiesList } from './productIntents';

/** The reward that the service suggests with a product, for as long as the user can get it. */
export function useIntent(gpcCategory?: GpcCategory) {
  const today = useToday();
  const { isUnderAgeRestriction } = useSelect(selectCheckUserRestrictedView, { scan: { gpcCategory } });
  return findIntent(gpcCategory, {
    cashbacks: filterBasedOnTime(useSelect(selectVouchersReceiptsWithAB), today),
    coupons: filterBasedOnTime(useSelect(selectVouchersWithAB), today),
    nextPossibleRedeems: useSelect(selectNextPossibleRedeemsReceipts),
    trophies: useTrophiesList(useSelect(selectChallengesWithUserStatus)),
    lotteries: useSelect(selectActiveLottery),
    isUnderAgeRestriction,
  });
}

export type Intent = NonNullable<ReturnType<typeof useIntent>>;
