import { select } from 'typed-redux-saga';
import type { RootState } from '#/app/reducers';
import {
  selectIsShowChallenges,
  selectIsShowDonation,
  selectIsShowMoneyVoucher,
  selectIsShowPartners,
  selectIsShowReceipts,
  selectIsShowVouchers,
} from '#/core/appInfo/accessLevels';
import { NavigateToScreenTabs } from '#/core/NavigateToScreenTabs';
import { REWARDS_TABS } from '#/core/routeTabs';
import { selectIsShowTransferTab } from '#/features/store/storeSelectors';

/** The tabs by the names that links use, each with the condition under which the store has it. */
const STORE_TABS = new Map<string, [tab: string, isShown: () => (state: RootState) => boolean]>([
  ['money', [REWARDS_TABS.MONEY_TAB_REWARDS, selectIsShowMoneyVoucher]],
  ['cashback', [REWARDS_TABS.CASHBACK_TAB_REWARDS, selectIsShowReceipts]],
  ['challenge', [REWARDS_TABS.CHALLENGES_TAB_REWARDS, selectIsShowChallenges]],
  ['partners', [REWARDS_TABS.PARTNERS_TAB_REWARDS, selectIsShowPartners]],
  ['coupon', [REWARDS_TABS.COUPONS_TAB_REWARDS, selectIsShowVouchers]],
  ['donate', [REWARDS_TABS.DONATE_TAB_REWARDS, selectIsShowDonation]],
  ['transfer', [REWARDS_TABS.TRANSFER_TAB_REWARDS, selectIsShowTransferTab]],
]);

/** Opens a tab of the rewards store, or its first when the market or the user doesn't have that one. */
export function* handleTabNavigation(name: string) {
  const [tab, isShown] = STORE_TABS.get(name) ?? [];
  const canOpen = isShown && (yield* select(isShown()));
  NavigateToScreenTabs(canOpen && tab ? tab : REWARDS_TABS.EXPLORE_TAB_REWARDS);
}
