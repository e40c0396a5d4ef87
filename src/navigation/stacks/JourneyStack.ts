import { JOURNEY_TABS } from '#/core/constants';
import { STATUS_BAR_CONFIGS } from '#/core/limits';
import { CHALLENGES, JOURNEY, MISSIONS_HISTORY, SHIPPING, SHIPPING_CONFIRM, TROPHY_DETAILS } from '#/core/routes';
import { defaultNavigationOptions } from '../headerStyles';
import { challengesHistory, imageChallengeRoutes, paleGreenHeader } from './challengeRoutes';
import { createStack } from './createStack';
import { hidden, titled, type StackRoute } from './StackRoute';

const { GREEN_LIGHT, WHITE } = STATUS_BAR_CONFIGS;

export const journeyRoutes: StackRoute[] = [
  { name: JOURNEY, header: hidden, statusBar: WHITE, params: { activeTab: JOURNEY_TABS.CHALLENGES } },
  { name: CHALLENGES, statusBar: WHITE },
  { name: TROPHY_DETAILS, header: titled(''), statusBar: WHITE },
  challengesHistory,
  { name: MISSIONS_HISTORY, header: paleGreenHeader, statusBar: GREEN_LIGHT },
  ...imageChallengeRoutes,
  { name: SHIPPING },
  { name: SHIPPING_CONFIRM },
];

export const JourneyStack = createStack(journeyRoutes, defaultNavigationOptions());
