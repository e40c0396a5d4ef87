import { STATUS_BAR_CONFIGS } from '#/core/limits';
import {
  CHALLENGES_HISTORY,
  CHARITY_DETAILS_DASHBOARD,
  DASHBOARD_INVITE_FRIENDS,
  DASHBOARD_INVITE_FRIENDS_QR,
  DASHBOARD_MAIN,
  DASHBOARD_PRIVACY_POLICY,
  DASHBOARD_STATISTICS,
  DASHBOARD_TERMS_OF_USE,
  HISTORY_DASHBOARD,
  HOW_IT_WORKS,
  NEWS_CENTER_DASHBOARD,
  NEWS_CENTER_INNER_DASHBOARD,
  NEWS_CENTER_INNER_DASHBOARD_VIDEO,
  ONBOARDING_TRACK_IOS_14,
  SETTINGS_EMAIL_VERIFY_CODE,
  SETTINGS_EMAIL_VERIFY_SCREEN,
  SHOPPING_LIST,
  SHOPPING_LIST_ADD_FROM_HISTORY,
  SHOPPING_LIST_QR_SHARE,
  SHOPPING_LIST_SCANNER,
  SHOPPING_LIST_SETTINGS,
  SHOPPING_PRODUCT_LIST,
  SHOPPING_SCANNER_ADD_MANUALLY,
  TROPHIES,
  TROPHY_DETAILS,
  YOUTUBE_VIDEO_DETAILS,
} from '#/core/routes';
import messages from '#/i18n/messages';
import { lazyComponent } from '#/platform/lazyComponent';
import { defaultNavigationOptions } from '../headerStyles';
import { challengesHistory, imageChallengeRoutes, trophyDetails } from './challengeRoutes';
import { createStack } from './createStack';
import { howItWorks } from './howItWorks';
import { hidden, titled, type StackRoutes } from './StackRoute';
import { settingsRoutes } from './settingsRoutes';
import { emailCode, emailInbox } from './verificationRoutes';

const { GREEN_DARK } = STATUS_BAR_CONFIGS;

export const dashboardRoutes = {
  [DASHBOARD_MAIN]: {
    screen: lazyComponent(() => import('#/features/dashboard/screens/VyDashboard'), 'VyDashboard'),
    header: hidden,
    statusBar: GREEN_DARK,
  },
  [DASHBOARD_INVITE_FRIENDS]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/inviteFriends/screens/InviteFriends'), 'InviteFriends'),
  },
  [DASHBOARD_INVITE_FRIENDS_QR]: {
    header: hidden,
    statusBar: GREEN_DARK,
    screen: lazyComponent(() => import('#/features/inviteFriends/screens/InviteFriendsQR'), 'InviteFriendsQR'),
  },
  [DASHBOARD_STATISTICS]: {
    header: titled(messages.app.dashboard.statistics.header.title),
    screen: lazyComponent(() => import('#/features/impact/screens/Statistics'), 'Statistics'),
  },
  [SETTINGS_EMAIL_VERIFY_SCREEN]: emailInbox,
  [SETTINGS_EMAIL_VERIFY_CODE]: emailCode,
  [ONBOARDING_TRACK_IOS_14]: {
    header: hidden,
    screen: lazyComponent(
      () => import('#/features/onboarding/screens/OnboardingSelectRecycling'),
      'OnboardingSelectRecycling',
    ),
  },
  [HOW_IT_WORKS]: howItWorks,
  [HISTORY_DASHBOARD]: {
    header: titled(messages.app.history.header.title),
    screen: lazyComponent(() => import('#/features/history/screens/History'), 'History'),
  },

  // News
  [NEWS_CENTER_DASHBOARD]: {
    header: titled(messages.app.newsCenter.header.title),
    screen: lazyComponent(() => import('#/features/news/screens/NewsCenter'), 'NewsCenter'),
  },
  [NEWS_CENTER_INNER_DASHBOARD]: {
    header: titled(messages.app.newsCenter.inner.header.title),
    screen: lazyComponent(() => import('#/features/news/screens/NewsInnerScreen'), 'NewsInnerScreen'),
  },
  [NEWS_CENTER_INNER_DASHBOARD_VIDEO]: {
    screen: lazyComponent(() => import('#/features/news/screens/FullScreenVideo'), 'FullScreenVideo'),
    header: hidden,
  },

  // Terms and privacy
  [DASHBOARD_TERMS_OF_USE]: {
    header: titled(messages.app.termsAndPrivacy.termsTitle),
    screen: lazyComponent(() => import('#/features/terms/screens/TermsOfUse'), 'TermsOfUse'),
  },
  [DASHBOARD_PRIVACY_POLICY]: {
    header: titled(messages.app.termsAndPrivacy.privacyPolicyTitle),
    screen: lazyComponent(() => import('#/features/terms/screens/PrivacyPolicy'), 'PrivacyPolicy'),
  },

  [TROPHIES]: {
    screen: lazyComponent(() => import('#/features/challenges/screens/Trophies'), 'Trophies'),
  },
  [CHARITY_DETAILS_DASHBOARD]: {
    screen: lazyComponent(() => import('#/features/charities/screens/CharityDetails'), 'CharityDetails'),
  },
  ...settingsRoutes,

  // Shopping lists
  [SHOPPING_LIST]: {
    header: titled(messages.app.shoppingList.header.title),
    screen: lazyComponent(() => import('#/features/shoppingLists/screens/ShoppingList'), 'ShoppingList'),
  },
  [SHOPPING_LIST_QR_SHARE]: {
    statusBar: GREEN_DARK,
    screen: lazyComponent(() => import('#/features/shoppingLists/screens/ShoppingListQRShare'), 'ShoppingListQRShare'),
  },
  [SHOPPING_PRODUCT_LIST]: {
    screen: lazyComponent(() => import('#/features/shoppingLists/screens/ShoppingProductList'), 'ShoppingProductList'),
  },
  [SHOPPING_LIST_SETTINGS]: {
    header: titled(messages.app.shoppingList.title.settings),
    screen: lazyComponent(
      () => import('#/features/shoppingLists/screens/ShoppingListSettings'),
      'ShoppingListSettings',
    ),
  },
  [SHOPPING_LIST_SCANNER]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/shoppingLists/screens/ShoppingListScanner'), 'ShoppingListScanner'),
  },
  [SHOPPING_SCANNER_ADD_MANUALLY]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/shoppingLists/screens/AddProductScreen'), 'AddProductScreen'),
  },
  [SHOPPING_LIST_ADD_FROM_HISTORY]: {
    header: hidden,
    screen: lazyComponent(
      () => import('#/features/shoppingLists/screens/AddProductFromHistory'),
      'AddProductFromHistory',
    ),
  },

  [YOUTUBE_VIDEO_DETAILS]: {
    header: titled(messages.app.profile.ftiSection.title),
    screen: lazyComponent(() => import('#/features/dashboard/screens/VideoDetails'), 'VideoDetails'),
  },
  [TROPHY_DETAILS]: trophyDetails,
  [CHALLENGES_HISTORY]: challengesHistory,
  ...imageChallengeRoutes,
} satisfies StackRoutes;

export const DashboardStack = createStack(dashboardRoutes, defaultNavigationOptions());
