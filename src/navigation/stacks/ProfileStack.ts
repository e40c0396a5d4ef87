import { STATUS_BAR_CONFIGS } from '#/core/limits';
import {
  CHARITY_DETAILS_IMPACT,
  HISTORY,
  IMPACT,
  PHONE_VERIFY_CODE,
  PHONE_VERIFY_SCREEN,
  PROFILE,
  SETTINGS_EMAIL_VERIFY_CODE,
  SETTINGS_EMAIL_VERIFY_SCREEN,
  TROPHY_CASES,
  TROPHY_DETAILS,
} from '#/core/routes';
import { lazyComponent } from '#/platform/lazyComponent';
import messages from '#/i18n/messages';
import { defaultNavigationOptions } from '../headerStyles';
import { trophyDetails } from './challengeRoutes';
import { createStack } from './createStack';
import { hidden, titled, withBackButton, type StackRoutes } from './StackRoute';
import { settingsRoutes } from './settingsRoutes';
import { emailCode, emailInbox, phoneCode, phoneEntry } from './verificationRoutes';

const { GREEN_DARK } = STATUS_BAR_CONFIGS;

export const profileRoutes = {
  [PROFILE]: {
    header: hidden,
    statusBar: GREEN_DARK,
    screen: lazyComponent(() => import('#/features/profile/screens/ProfileStatistics'), 'ProfileStatistics'),
  },
  [IMPACT]: {
    header: hidden,
    statusBar: GREEN_DARK,
    screen: lazyComponent(() => import('#/features/impact/screens/Impact'), 'Impact'),
  },
  ...settingsRoutes,
  [CHARITY_DETAILS_IMPACT]: {
    screen: lazyComponent(() => import('#/features/charities/screens/CharityDetails'), 'CharityDetails'),
  },
  [TROPHY_CASES]: {
    header: titled(messages.app.profile.trophyCase.title),
    screen: lazyComponent(() => import('#/features/prizes/screens/ProfileTrophyCase'), 'ProfileTrophyCase'),
  },
  [HISTORY]: {
    header: withBackButton,
    screen: lazyComponent(() => import('#/features/history/screens/ProfileHistory'), 'ProfileHistory'),
  },
  [SETTINGS_EMAIL_VERIFY_SCREEN]: emailInbox,
  [SETTINGS_EMAIL_VERIFY_CODE]: emailCode,
  [PHONE_VERIFY_SCREEN]: phoneEntry,
  [PHONE_VERIFY_CODE]: phoneCode,
  [TROPHY_DETAILS]: trophyDetails,
} satisfies StackRoutes;

export const ProfileStack = createStack(profileRoutes, defaultNavigationOptions());
