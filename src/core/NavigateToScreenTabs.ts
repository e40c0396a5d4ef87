import { navigateAnotherStackWithParams, type RouteParams } from './navigation/navigationService';
import { navigation, PROFILE_TABS, REWARDS_TABS, StoreTabIndex } from './routes';

type Target = [stack: string, screen: string, params?: RouteParams];

const storeTab = (setActiveTab: string): Target => [navigation.BALANCE, navigation.BALANCE_MAIN, { setActiveTab }];

const TARGETS = new Map<string, Target>([
  [REWARDS_TABS.EXPLORE_TAB_REWARDS, storeTab(StoreTabIndex.EXPLORE)],
  [REWARDS_TABS.CASHBACK_TAB_REWARDS, storeTab(StoreTabIndex.CASHBACK)],
  [REWARDS_TABS.MONEY_TAB_REWARDS, storeTab(StoreTabIndex.MONEY)],
  [REWARDS_TABS.CHALLENGES_TAB_REWARDS, storeTab(StoreTabIndex.CHALLENGES)],
  [REWARDS_TABS.PARTNERS_TAB_REWARDS, storeTab(StoreTabIndex.PARTNERS)],
  [REWARDS_TABS.COUPONS_TAB_REWARDS, storeTab(StoreTabIndex.COUPONS)],
  [REWARDS_TABS.DONATE_TAB_REWARDS, storeTab(StoreTabIndex.DONATE)],
  [REWARDS_TABS.TRANSFER_TAB_REWARDS, storeTab(StoreTabIndex.TRANSFER)],
  [PROFILE_TABS.STATISTICS_TAB_PROFILE, [navigation.PROFILE_STACK, navigation.PROFILE, {}]],
  [PROFILE_TABS.TROPHIES_TAB_PROFILE, [navigation.PROFILE_STACK, navigation.TROPHY_CASES, {}]],
  [PROFILE_TABS.HISTORY_TAB_PROFILE, [navigation.PROFILE_STACK, navigation.HISTORY]],
]);

/** Opens the tab that a link or content card asks for. False when the text is no such request. */
export function NavigateToScreenTabs(value: string): boolean {
  const target = TARGETS.get(value);
  if (target) navigateAnotherStackWithParams(...target);
  return Boolean(target);
}
