import type { GpcCategory } from '#/api/records/scan';
import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import { selectActiveLottery } from '#/features/challenges/lotteriesSelectors';
import { findIntent, useTrophiesList } from '#/features/scanner/productIntents';
import {
  selectChallengesWithUserStatus,
  selectNextPossibleRedeemsReceipts,
  selectVouchers,
  selectVouchersReceipts,
} from './comingFeatures';

/** The reward that the service suggests with a product, for as long as the user can get it. */
export function useIntent(gpcCategory?: GpcCategory) {
  const { isUnderAgeRestriction } = useSelect(selectCheckUserRestrictedView, { scan: { gpcCategory } });
  return findIntent(gpcCategory, {
    cashbacks: useSelect(selectVouchersReceipts),
    coupons: useSelect(selectVouchers),
    nextPossibleRedeems: useSelect(selectNextPossibleRedeemsReceipts),
    trophies: useTrophiesList(useSelect(selectChallengesWithUserStatus)),
    lotteries: useSelect(selectActiveLottery),
    isUnderAgeRestriction,
  });
}

export type Intent = NonNullable<ReturnType<typeof useIntent>>;
