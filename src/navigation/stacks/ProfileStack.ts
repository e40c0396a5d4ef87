import * as routes from '#/core/routes';
import { lazyComponent } from '#/platform/lazyComponent';
import messages from '#/i18n/messages';
import { STATUS_BAR_CONFIGS } from '#/ui/withStatusBarColor';
import { defaultNavigationOptions } from '../headerStyles';
import { trophyDetails } from './challengeRoutes';
import { createStack } from './createStack';
import { hidden, titled, withBackButton, type StackRoutes } from './StackRoute';
import { settingsRoutes } from './settingsRoutes';
import { phoneEntry } from './verificationRoutes';

const { GREEN_DARK } = STATUS_BAR_CONFIGS;

export const profileRoutes = {
  [routes.PROFILE]: {
    header: hidden,
    statusBar: GREEN_DARK,
    screen: lazyComponent(() => import('#/features/profile/screens/ProfileStatistics'), 'ProfileStatistics'),
  },
  [routes.IMPACT]: {
    header: hidden,
    statusBar: GREEN_DARK,
    screen: lazyComponent(() => import('#/features/impact/screens/Impact'), 'Impact'),
  },
  ...settingsRoutes,
  [routes.CHARITY_DETAILS_IMPACT]: {
    screen: lazyComponent(() => import('#/features/charities/screens/CharityDetails'), 'CharityDetails'),
  },
  [routes.TROPHY_CASES]: {
    header: titled(messages.app.profile.trophyCase.title),
    screen: lazyComponent(() => import('#/features/prizes/screens/ProfileTrophyCase'), 'ProfileTrophyCase'),
  },
  [routes.HISTORY]: {
    header: withBackButton,
    screen: lazyComponent(() => import('#/features/history/screens/ProfileHistory'), 'ProfileHistory'),
  },
  [routes.PHONE_VERIFY_SCREEN]: phoneEntry,
  [routes.TROPHY_DETAILS]: trophyDetails,
} satisfies StackRoutes;

export const ProfileStack = createStack(profileRoutes, defaultNavigationOptions());
