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
import { hidden, titled, withBackButton, type StackRoute } from './StackRoute';
import { settingsRoutes } from './settingsRoutes';
import { emailCode, emailInbox, phoneCode, phoneEntry } from './verificationRoutes';

const { GREEN_DARK, WHITE } = STATUS_BAR_CONFIGS;

export const profileRoutes: StackRoute[] = [
  {
    name: PROFILE,
    header: hidden,
    statusBar: GREEN_DARK,
    screen: lazyComponent(() => import('#/features/profile/screens/ProfileStatistics'), 'ProfileStatistics'),
  },
  {
    name: IMPACT,
    header: hidden,
    statusBar: GREEN_DARK,
    screen: lazyComponent(() => import('#/features/impact/screens/Impact'), 'Impact'),
  },
  ...settingsRoutes,
  {
    name: CHARITY_DETAILS_IMPACT,
    statusBar: GREEN_DARK,
    screen: lazyComponent(() => import('#/features/charities/screens/CharityDetails'), 'CharityDetails'),
  },
  {
    name: TROPHY_CASES,
    header: titled(messages.app.profile.trophyCase.title),
    statusBar: WHITE,
    screen: lazyComponent(() => import('#/features/prizes/screens/ProfileTrophyCase'), 'ProfileTrophyCase'),
  },
  {
    name: HISTORY,
    header: withBackButton,
    statusBar: WHITE,
    screen: lazyComponent(() => import('#/features/history/screens/ProfileHistory'), 'ProfileHistory'),
  },
  { name: SETTINGS_EMAIL_VERIFY_SCREEN, ...emailInbox },
  { name: SETTINGS_EMAIL_VERIFY_CODE, ...emailCode },
  { name: PHONE_VERIFY_SCREEN, ...phoneEntry },
  { name: PHONE_VERIFY_CODE, ...phoneCode },
  { name: TROPHY_DETAILS, ...trophyDetails },
];

export const ProfileStack = createStack(profileRoutes, defaultNavigationOptions());
