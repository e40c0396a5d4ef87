import { JOURNEY_TABS } from '#/core/constants';
import {
  CHALLENGES,
  CHALLENGES_HISTORY,
  JOURNEY,
  MISSIONS_HISTORY,
  SHIPPING,
  SHIPPING_CONFIRM,
  TROPHY_DETAILS,
} from '#/core/routes';
import { lazyComponent } from '#/platform/lazyComponent';
import messages from '#/i18n/messages';
import { STATUS_BAR_CONFIGS } from '#/ui/withStatusBarColor';
import { defaultNavigationOptions } from '../headerStyles';
import { challengesHistory, imageChallengeRoutes, paleGreenHeader, trophyDetails } from './challengeRoutes';
import { createStack } from './createStack';
import { hidden, titled, type StackRoutes } from './StackRoute';

const { GREEN_LIGHT } = STATUS_BAR_CONFIGS;

export const journeyRoutes = {
  [JOURNEY]: {
    header: hidden,
    params: { activeTab: JOURNEY_TABS.CHALLENGES },
    screen: lazyComponent(() => import('#/features/journey/screens/Journey'), 'Journey'),
  },
  [CHALLENGES]: {
    header: titled(messages.app.challenges.screen.title),
    screen: lazyComponent(() => import('#/features/challenges/screens/Challenges'), 'Challenges'),
  },
  [TROPHY_DETAILS]: { header: titled(''), ...trophyDetails },
  [CHALLENGES_HISTORY]: challengesHistory,
  [MISSIONS_HISTORY]: {
    header: { ...titled(messages.app.missionsHistory.title), ...paleGreenHeader },
    statusBar: GREEN_LIGHT,
    screen: lazyComponent(() => import('#/features/missions/screens/MissionHistory'), 'MissionHistory'),
  },
  ...imageChallengeRoutes,
  [SHIPPING]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/prizes/screens/Shipping'), 'Shipping'),
  },
  [SHIPPING_CONFIRM]: {
    header: hidden,
    screen: lazyComponent(() => import('#/features/prizes/screens/ShippingConfirm'), 'ShippingConfirm'),
  },
} satisfies StackRoutes;

export const JourneyStack = createStack(journeyRoutes, defaultNavigationOptions());
