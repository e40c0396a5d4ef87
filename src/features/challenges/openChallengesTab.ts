import { JOURNEY_TABS } from '#/core/constants';
import { openJourneyTab } from '#/features/journey/openJourneyTab';

export const openChallengesTab = () => openJourneyTab(JOURNEY_TABS.CHALLENGES);
