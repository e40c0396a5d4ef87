import * as routes from '#/core/routes';
import messages from '#/i18n/messages';
import { lazyComponent } from '#/platform/lazyComponent';
import { STATUS_BAR_CONFIGS } from '#/ui/withStatusBarColor';
import { defaultNavigationOptions } from '../headerStyles';
import { challengesHistory, imageChallengeRoutes, trophyDetails } from './challengeRoutes';
import { createStack } from './createStack';
import { howItWorks } from './howItWorks';
import { hidden, titled, type StackRoutes } from './StackRoute';
import { settingsRoutes } from './settingsRoutes';

const { GREEN_DARK } = STATUS_BAR_CONFIGS;

export const dashboardRoutes = {
  [routes.DASHBOARD_MAIN]: {
    screen: lazyComponent(() => import('#/features/dashboard/screens/VyDashboard'), 'VyDashboard'),
    header: hidden,
    statusBar: GREEN_DARK,
  },
  [routes.DASHBOARD_INVITE_FRIENDS]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/inviteFriends/screens/InviteFriends'), 'InviteFriends'),
  },
  [routes.DASHBOARD_INVITE_FRIENDS_QR]: {
    header: hidden,
    statusBar: GREEN_DARK,
    screen: lazyComponent(() => import('#/features/inviteFriends/screens/InviteFriendsQR'), 'InviteFriendsQR'),
  },
  [routes.DASHBOARD_STATISTICS]: {
    header: titled(messages.app.dashboard.statistics.header.title),
    screen: lazyComponent(() => import('#/features/impact/screens/Statistics'), 'Statistics'),
  },
  [routes.ONBOARDING_TRACK_IOS_14]: {
    header: hidden,
    screen: lazyComponent(
      () => import('#/features/onboarding/screens/OnboardingSelectRecycling'),
      'OnboardingSelectRecycling',
    ),
  },
  [routes.HOW_IT_WORKS]: howItWorks,
  [routes.HISTORY_DASHBOARD]: {
    header: titled(messages.app.history.header.title),
    screen: lazyComponent(() => import('#/features/history/screens/History'), 'History'),
  },

  // News
  [routes.NEWS_CENTER_DASHBOARD]: {
    header: titled(messages.app.newsCenter.header.title),
    screen: lazyComponent(() => import('#/features/news/screens/NewsCenter'), 'NewsCenter'),
  },
  [routes.NEWS_CENTER_INNER_DASHBOARD]: {
    header: titled(messages.app.newsCenter.inner.header.title),
    screen: lazyComponent(() => import('#/features/news/screens/NewsInnerScreen'), 'NewsInnerScreen'),
  },
  [routes.NEWS_CENTER_INNER_DASHBOARD_VIDEO]: {
    screen: lazyComponent(() => import('#/features/news/screens/FullScreenVideo'), 'FullScreenVideo'),
    header: hidden,
  },

  // Terms and privacy
  [routes.DASHBOARD_TERMS_OF_USE]: {
    header: titled(messages.app.termsAndPrivacy.termsTitle),
    screen: lazyComponent(() => import('#/features/terms/screens/TermsOfUse'), 'TermsOfUse'),
  },
  [routes.DASHBOARD_PRIVACY_POLICY]: {
    header: titled(messages.app.termsAndPrivacy.privacyPolicyTitle),
    screen: lazyComponent(() => import('#/features/terms/screens/PrivacyPolicy'), 'PrivacyPolicy'),
  },

  [routes.TROPHIES]: {
    screen: lazyComponent(() => import('#/features/challenges/screens/Trophies'), 'Trophies'),
  },
  [routes.CHARITY_DETAILS_DASHBOARD]: {
    screen: lazyComponent(() => import('#/features/charities/screens/CharityDetails'), 'CharityDetails'),
  },
  ...settingsRoutes,

  // Shopping lists
  [routes.SHOPPING_LIST]: {
    header: titled(messages.app.shoppingList.header.title),
    screen: lazyComponent(() => import('#/features/shoppingLists/screens/ShoppingList'), 'ShoppingList'),
  },
  [routes.SHOPPING_LIST_QR_SHARE]: {
    statusBar: GREEN_DARK,
    screen: lazyComponent(() => import('#/features/shoppingLists/screens/ShoppingListQRShare'), 'ShoppingListQRShare'),
  },
  [routes.SHOPPING_PRODUCT_LIST]: {
    screen: lazyComponent(() => import('#/features/shoppingLists/screens/ShoppingProductList'), 'ShoppingProductList'),
  },
  [routes.SHOPPING_LIST_SETTINGS]: {
    header: titled(messages.app.shoppingList.title.settings),
    screen: lazyComponent(
      () => import('#/features/shoppingLists/screens/ShoppingListSettings'),
      'ShoppingListSettings',
    ),
  },
  [routes.SHOPPING_LIST_SCANNER]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/shoppingLists/screens/ShoppingListScanner'), 'ShoppingListScanner'),
  },
  [routes.SHOPPING_SCANNER_ADD_MANUALLY]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/shoppingLists/screens/AddProductScreen'), 'AddProductScreen'),
  },
  [routes.SHOPPING_LIST_ADD_FROM_HISTORY]: {
    header: hidden,
    screen: lazyComponent(
      () => import('#/features/shoppingLists/screens/AddProductFromHistory'),
      'AddProductFromHistory',
    ),
  },

  [routes.YOUTUBE_VIDEO_DETAILS]: {
    header: titled(messages.app.profile.ftiSection.title),
    screen: lazyComponent(() => import('#/features/dashboard/screens/VideoDetails'), 'VideoDetails'),
  },
  [routes.TROPHY_DETAILS]: trophyDetails,
  [routes.CHALLENGES_HISTORY]: challengesHistory,
  ...imageChallengeRoutes,
} satisfies StackRoutes;

export const DashboardStack = createStack(dashboardRoutes, defaultNavigationOptions());
