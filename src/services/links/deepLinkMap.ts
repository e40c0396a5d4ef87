import { JOURNEY_TABS } from '#/core/constants';
import type { RouteName } from '#/core/navigation/navigationService';
import type { StackParams } from '#/navigation/RouteParams';
import * as routes from '#/core/routes';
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

const store = (setActiveTab?: string) =>
  inTab(routes.BALANCE, routes.BALANCE_MAIN, setActiveTab ? { setActiveTab } : undefined);
const journey = (activeTab: number) => inTab(routes.JOURNEY_STACK, routes.JOURNEY, { activeTab });
const newBankAccount = (type: string) => inTab(routes.BALANCE, routes.BANK_ACCOUNTS_ADD, { type });

/** The places in the app that links name, by the whole text of the link. */
export const DEEP_LINK_MAP: Record<string, DeepLinkTarget> = {
  settings: inTab(routes.PROFILE_STACK, routes.SETTINGS),
  history: inTab(routes.PROFILE_STACK, routes.HISTORY),
  scanner: route(routes.SCANNER),
  SCANNER: inTab(routes.SCANNER, routes.SCANNER_INIT),
  notifications: inTab(routes.DASHBOARD, routes.NEWS_CENTER_DASHBOARD),
  'recyclable-products': store(StoreTabIndex.PARTNERS),
  'money-vouchers': store(StoreTabIndex.MONEY),
  coupons: store(StoreTabIndex.COUPONS),
  'donate-money': store(StoreTabIndex.DONATE),
  balance: store(),
  rewards: store(),
  BALANCE: store(),
  stations: inTab(routes.SCANNER, routes.STATIONS),
  dashboard: route(routes.DASHBOARD),
  DASHBOARD: inTab(routes.DASHBOARD, routes.DASHBOARD_MAIN),
  // They lead to the support's chat.
  feedback: route(routes.SETTINGS),
  shoppingList: route(),
  group: route(),
  'trophy-cases': inTab(routes.PROFILE_STACK, routes.TROPHY_CASES),
  'shopping-lists-view': inTab(routes.DASHBOARD, routes.SHOPPING_LIST),
  'recycling-bag': inTab(routes.SCANNER, routes.RECYCLING_BAG),
  RECYCLING_BAG: inTab(routes.SCANNER, routes.RECYCLING_BAG),
  DEMO_SCAN: inTab(routes.SCANNER, routes.DEMO_SCAN),
  cashback: route(routes.RECEIPTS_BRANDS_LIST, false),
  'tobrin-add-manual-account': newBankAccount('ermolo'),
  'tobrin-add-trustly-account': newBankAccount('trustly'),
  'tobrin-add-manual-trustly-account': newBankAccount('manual_trustly'),
  'profile-tab': route(routes.PROFILE_STACK),
  PROFILE: inTab(routes.PROFILE_STACK, routes.PROFILE),
  levels: journey(JOURNEY_TABS.LEVELS),
  missions: journey(JOURNEY_TABS.MISSIONS),
  streaks: journey(JOURNEY_TABS.STREAKS),
  journey_challenges: journey(JOURNEY_TABS.CHALLENGES),
  CHALLENGES: journey(JOURNEY_TABS.CHALLENGES),
  'invite-friend': inTab(routes.DASHBOARD, routes.DASHBOARD_INVITE_FRIENDS, { mode: 'regular' }),
};

/** Links come from outside, so that names such as "constructor" must not find anything. */
export const findTarget = (link: string): DeepLinkTarget | undefined =>
  Object.hasOwn(DEEP_LINK_MAP, link) ? DEEP_LINK_MAP[link] : undefined;
