import { navigateAnotherStackWithParams } from './navigation/navigationService';
import { BALANCE, BALANCE_MAIN, HISTORY, PROFILE, PROFILE_STACK, TROPHY_CASES } from './routes';
import { PROFILE_TABS, REWARDS_TABS, StoreTabIndex } from './routeTabs';

const storeTab = (setActiveTab: string) => () =>
  navigateAnotherStackWithParams(BALANCE, BALANCE_MAIN, { setActiveTab });

const OPENERS = new Map<string, () => void>([
  [REWARDS_TABS.EXPLORE_TAB_REWARDS, storeTab(StoreTabIndex.EXPLORE)],
  [REWARDS_TABS.CASHBACK_TAB_REWARDS, storeTab(StoreTabIndex.CASHBACK)],
  [REWARDS_TABS.MONEY_TAB_REWARDS, storeTab(StoreTabIndex.MONEY)],
  [REWARDS_TABS.CHALLENGES_TAB_REWARDS, storeTab(StoreTabIndex.CHALLENGES)],
  [REWARDS_TABS.PARTNERS_TAB_REWARDS, storeTab(StoreTabIndex.PARTNERS)],
  [REWARDS_TABS.COUPONS_TAB_REWARDS, storeTab(StoreTabIndex.COUPONS)],
  [REWARDS_TABS.DONATE_TAB_REWARDS, storeTab(StoreTabIndex.DONATE)],
  [REWARDS_TABS.TRANSFER_TAB_REWARDS, storeTab(StoreTabIndex.TRANSFER)],
  [PROFILE_TABS.STATISTICS_TAB_PROFILE, () => navigateAnotherStackWithParams(PROFILE_STACK, PROFILE, {})],
  [PROFILE_TABS.TROPHIES_TAB_PROFILE, () => navigateAnotherStackWithParams(PROFILE_STACK, TROPHY_CASES, {})],
  [PROFILE_TABS.HISTORY_TAB_PROFILE, () => navigateAnotherStackWithParams(PROFILE_STACK, HISTORY)],
]);

/** Opens the tab that a link or content card asks for. False when the text is no such request. */
export function NavigateToScreenTabs(value: string): boolean {
  const open = OPENERS.get(value);
  open?.();
  return Boolean(open);
}
