import { JOURNEY_TABS } from '#/core/constants';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { JOURNEY, JOURNEY_STACK } from '#/core/routes';

export const openChallengesTab = () =>
  navigateAnotherStackWithParams(JOURNEY_STACK, JOURNEY, { activeTab: JOURNEY_TABS.CHALLENGES });
