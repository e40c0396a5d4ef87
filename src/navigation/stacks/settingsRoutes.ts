import {
  DASHBOARD_DELETE_ACCOUNT,
  DASHBOARD_PRIVACY_POLICY,
  DASHBOARD_TERMS_AND_PRIVACY,
  DASHBOARD_TERMS_OF_USE,
  PHONE_VERIFY_CODE,
  SETTINGS,
  SETTINGS_EMAIL_VERIFY_CODE,
  SETTINGS_EMAIL_VERIFY_SCREEN,
} from '#/core/routes';
import messages from '#/i18n/messages';
import { lazyComponent } from '#/platform/lazyComponent';
import { headerStyles } from '../headerStyles';
import { titled, withBackButton, type StackRoutes } from './StackRoute';
import { emailCode, emailInbox, phoneCode } from './verificationRoutes';

const dashboardLinks = {
  linkTermsAndPrivacy: DASHBOARD_TERMS_AND_PRIVACY,
  linkTermsOfUse: DASHBOARD_TERMS_OF_USE,
  linkPrivacyPolicy: DASHBOARD_PRIVACY_POLICY,
};

/** Three stacks have the settings, each with the screens behind them: a tab that is left would forget the way back. */
export const settingsRoutes = {
  [SETTINGS]: {
    header: titled(messages.app.settings.header.title),
    screen: lazyComponent(() => import('#/features/settings/screens/Settings'), 'Settings'),
  },
  [SETTINGS_EMAIL_VERIFY_SCREEN]: emailInbox,
  [SETTINGS_EMAIL_VERIFY_CODE]: emailCode,
  [PHONE_VERIFY_CODE]: phoneCode,
  [DASHBOARD_TERMS_AND_PRIVACY]: {
    header: { ...withBackButton, headerStyle: headerStyles.headerStyleWhite, headerShadowVisible: false },
    props: dashboardLinks,
    screen: lazyComponent(() => import('#/features/terms/screens/TermsAndPrivacy'), 'TermsAndPrivacy'),
  },
  [DASHBOARD_DELETE_ACCOUNT]: {
    header: titled(messages.app.deleteAccount.Title),
    screen: lazyComponent(() => import('#/features/settings/screens/DeleteAccount'), 'DeleteAccount'),
  },
} satisfies StackRoutes;
