import { STATUS_BAR_CONFIGS } from '#/core/limits';
import {
  CHARITY_DETAILS_DASHBOARD,
  DASHBOARD_DELETE_ACCOUNT,
  DASHBOARD_INVITE_FRIENDS,
  DASHBOARD_INVITE_FRIENDS_QR,
  DASHBOARD_MAIN,
  DASHBOARD_PRIVACY_POLICY,
  DASHBOARD_STATISTICS,
  DASHBOARD_TERMS_AND_PRIVACY,
  DASHBOARD_TERMS_OF_USE,
  HISTORY_DASHBOARD,
  HOW_IT_WORKS,
  NEWS_CENTER_DASHBOARD,
  NEWS_CENTER_INNER_DASHBOARD,
  NEWS_CENTER_INNER_DASHBOARD_VIDEO,
  ONBOARDING_TRACK_IOS_14,
  SETTINGS,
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
import { defaultNavigationOptions, headerStyles } from '../headerStyles';
import { challengesHistory, imageChallengeRoutes } from './challengeRoutes';
import { createStack } from './createStack';
import { howItWorks } from './howItWorks';
import { hidden, titled, withBackButton, type StackRoute } from './StackRoute';
import { emailCode, emailInbox } from './verificationRoutes';

const { GREEN_DARK, WHITE } = STATUS_BAR_CONFIGS;

const dashboardLinks = {
  linkTermsAndPrivacy: DASHBOARD_TERMS_AND_PRIVACY,
  linkTermsOfUse: DASHBOARD_TERMS_OF_USE,
  linkPrivacyPolicy: DASHBOARD_PRIVACY_POLICY,
};

export const dashboardRoutes: StackRoute[] = [
  {
    name: DASHBOARD_MAIN,
    screen: lazyComponent(() => import('#/features/dashboard/screens/DashboardMain'), 'DashboardMain'),
    header: hidden,
    statusBar: GREEN_DARK,
  },
  { name: DASHBOARD_INVITE_FRIENDS, header: hidden, statusBar: WHITE },
  { name: DASHBOARD_INVITE_FRIENDS_QR, header: hidden, statusBar: GREEN_DARK },
  { name: DASHBOARD_STATISTICS },
  { name: SETTINGS_EMAIL_VERIFY_SCREEN, ...emailInbox },
  { name: SETTINGS_EMAIL_VERIFY_CODE, ...emailCode },
  {
    name: ONBOARDING_TRACK_IOS_14,
    header: hidden,
    screen: lazyComponent(
      () => import('#/features/onboarding/screens/OnboardingSelectRecycling'),
      'OnboardingSelectRecycling',
    ),
  },
  { name: HOW_IT_WORKS, ...howItWorks },
  { name: HISTORY_DASHBOARD, statusBar: WHITE },

  // News
  { name: NEWS_CENTER_DASHBOARD, statusBar: WHITE },
  { name: NEWS_CENTER_INNER_DASHBOARD, statusBar: WHITE },
  { name: NEWS_CENTER_INNER_DASHBOARD_VIDEO, header: hidden, statusBar: WHITE },

  // Terms and privacy
  {
    name: DASHBOARD_TERMS_AND_PRIVACY,
    header: { ...withBackButton, headerStyle: headerStyles.headerStyleWhite, headerShadowVisible: false },
    statusBar: WHITE,
    props: dashboardLinks,
    screen: lazyComponent(() => import('#/features/terms/screens/TermsAndPrivacy'), 'TermsAndPrivacy'),
  },
  {
    name: DASHBOARD_TERMS_OF_USE,
    header: titled(messages.app.termsAndPrivacy.termsTitle),
    statusBar: WHITE,
    screen: lazyComponent(() => import('#/features/terms/screens/TermsOfUse'), 'TermsOfUse'),
  },
  {
    name: DASHBOARD_PRIVACY_POLICY,
    header: titled(messages.app.termsAndPrivacy.privacyPolicyTitle),
    statusBar: WHITE,
    screen: lazyComponent(() => import('#/features/terms/screens/PrivacyPolicy'), 'PrivacyPolicy'),
  },

  { name: TROPHIES, statusBar: WHITE },
  { name: DASHBOARD_DELETE_ACCOUNT, statusBar: WHITE },
  {
    name: CHARITY_DETAILS_DASHBOARD,
    statusBar: GREEN_DARK,
    screen: lazyComponent(() => import('#/features/charities/screens/CharityDetails'), 'CharityDetails'),
  },
  { name: SETTINGS, statusBar: WHITE },

  // Shopping lists
  { name: SHOPPING_LIST, header: titled(messages.app.shoppingList.header.title), statusBar: WHITE },
  { name: SHOPPING_LIST_QR_SHARE },
  { name: SHOPPING_PRODUCT_LIST, statusBar: WHITE },
  { name: SHOPPING_LIST_SETTINGS, statusBar: WHITE },
  { name: SHOPPING_LIST_SCANNER, header: hidden },
  { name: SHOPPING_SCANNER_ADD_MANUALLY, header: hidden },
  { name: SHOPPING_LIST_ADD_FROM_HISTORY, header: hidden },

  { name: YOUTUBE_VIDEO_DETAILS },
  { name: TROPHY_DETAILS, statusBar: WHITE },
  challengesHistory,
  ...imageChallengeRoutes,
];

export const DashboardStack = createStack(dashboardRoutes, defaultNavigationOptions());
