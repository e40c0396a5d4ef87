import { JOURNEY_TABS } from '#/core/constants';
import type { RouteName } from '#/core/navigation/navigationService';
import type { StackParams } from '#/navigation/RouteParams';
import {
  BALANCE,
  BALANCE_MAIN,
  BANK_ACCOUNTS_ADD,
  DASHBOARD,
  DASHBOARD_INVITE_FRIENDS,
  DASHBOARD_MAIN,
  DEMO_SCAN,
  HISTORY,
  JOURNEY,
  JOURNEY_STACK,
  NEWS_CENTER_DASHBOARD,
  PROFILE,
  PROFILE_STACK,
  RECEIPTS_BRANDS_LIST,
  RECYCLING_BAG,
  SCANNER,
  SCANNER_INIT,
  SETTINGS,
  SHOPPING_LIST,
  STATIONS,
  TROPHY_CASES,
} from '#/core/routes';
import { StoreTabIndex } from '#/core/routeTabs';

export type DeepLinkTarget = {
  stack?: string;
  screen?: string;
  params?: object;
  /** For signed-in users only. */
  authorize: boolean;
  /** The screen is looked for in the named tab, whichever is in view. */
  isAnotherTab: boolean;
};

const inTab = <Stack extends keyof StackParams, Screen extends string & keyof StackParams[Stack]>(
  stack: Stack,
  screen: Screen,
  params?: object & StackParams[Stack][Screen],
): DeepLinkTarget => ({
  stack,
  screen,
  params,
  authorize: true,
  isAnotherTab: true,
});
const route = (screen?: RouteName, authorize = true): DeepLinkTarget => ({ screen, authorize, isAnotherTab: false });

const store = (setActiveTab?: string) => inTab(BALANCE, BALANCE_MAIN, setActiveTab ? { setActiveTab } : undefined);
const journey = (activeTab: number) => inTab(JOURNEY_STACK, JOURNEY, { activeTab });
const newBankAccount = (type: string) => inTab(BALANCE, BANK_ACCOUNTS_ADD, { type });

/** The places in the app that links name, by the whole text of the link. */
export const DEEP_LINK_MAP: Record<string, DeepLinkTarget> = {
  settings: inTab(PROFILE_STACK, SETTINGS),
  history: inTab(PROFILE_STACK, HISTORY),
  scanner: route(SCANNER),
  SCANNER: inTab(SCANNER, SCANNER_INIT),
  notifications: inTab(DASHBOARD, NEWS_CENTER_DASHBOARD),
  'recyclable-products': store(StoreTabIndex.PARTNERS),
  'money-vouchers': store(StoreTabIndex.MONEY),
  coupons: store(StoreTabIndex.COUPONS),
  'donate-money': store(StoreTabIndex.DONATE),
  balance: store(),
  rewards: store(),
  BALANCE: store(),
  stations: inTab(SCANNER, STATIONS),
  dashboard: route(DASHBOARD),
  DASHBOARD: inTab(DASHBOARD, DASHBOARD_MAIN),
  // They lead to the support's chat.
  feedback: route(SETTINGS),
  shoppingList: route(),
  group: route(),
  'trophy-cases': inTab(PROFILE_STACK, TROPHY_CASES),
  'shopping-lists-view': inTab(DASHBOARD, SHOPPING_LIST),
  'recycling-bag': inTab(SCANNER, RECYCLING_BAG),
  RECYCLING_BAG: inTab(SCANNER, RECYCLING_BAG),
  DEMO_SCAN: inTab(SCANNER, DEMO_SCAN),
  cashback: route(RECEIPTS_BRANDS_LIST, false),
  'tobrin-add-manual-account': newBankAccount('ermolo'),
  'tobrin-add-trustly-account': newBankAccount('trustly'),
  'tobrin-add-manual-trustly-account': newBankAccount('manual_trustly'),
  'profile-tab': route(PROFILE_STACK),
  PROFILE: inTab(PROFILE_STACK, PROFILE),
  levels: journey(JOURNEY_TABS.LEVELS),
  missions: journey(JOURNEY_TABS.MISSIONS),
  streaks: journey(JOURNEY_TABS.STREAKS),
  journey_challenges: journey(JOURNEY_TABS.CHALLENGES),
  CHALLENGES: journey(JOURNEY_TABS.CHALLENGES),
  'invite-friend': inTab(DASHBOARD, DASHBOARD_INVITE_FRIENDS, { mode: 'regular' }),
};

/** Links come from outside, so that names such as "constructor" must not find anything. */
export const findTarget = (link: string): DeepLinkTarget | undefined =>
  Object.hasOwn(DEEP_LINK_MAP, link) ? DEEP_LINK_MAP[link] : undefined;
