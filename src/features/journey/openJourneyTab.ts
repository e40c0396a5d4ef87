import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { JOURNEY, JOURNEY_STACK } from '#/core/routes';

export const openJourneyTab = (activeTab: number) =>
  navigateAnotherStackWithParams(JOURNEY_STACK, JOURNEY, { activeTab });
