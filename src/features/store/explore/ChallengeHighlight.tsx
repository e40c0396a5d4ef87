import { useState } from 'react';
import { EXPLORER_TAB_HIGHLIGHT_ITEMS_COUNT } from '#/core/limits';
import { TROPHY_DETAILS_REWARDS } from '#/core/routes';
import { StoreTabIndex } from '#/core/routeTabs';
import { useSelect } from '#/core/store/useSelect';
import { isLeftOut } from '#/features/challenges/challengeFacts';
import { selectRewardPageChallenges } from '#/features/challenges/challengesSelectors';
import type { ChallengeRecord } from '#/features/challenges/challengesSlice';
import { DashboardChallengeCard } from '#/features/challenges/components/DashboardChallengeCard';
import { ListItemComponent } from '#/features/challenges/components/ListItemComponent';
import { LockedChallengePopup } from '#/features/challenges/components/LockedChallengePopup';
import messages, { useText } from '#/i18n/messages';
import { HighlightCardBaseComponent, type HighlightProps } from './HighlightCardBaseComponent';

const { tabs } = messages.app.rewards;

export function ChallengeHighlight({ onViewAllPress, ...standing }: HighlightProps) {
  const text = useText();
  const challenges = useSelect(selectRewardPageChallenges).filter((item) => !isLeftOut(item));
  const [locked, setLocked] = useState<ChallengeRecord>();
  return (
    <HighlightCardBaseComponent
      {...standing}
      icon="challenge"
      title={text(tabs.exploreTab.challenges.title)}
      shortTitle={text(tabs.challenges.title)}
      isFilled={challenges.length > 0}
      viewAllAction={() => onViewAllPress(StoreTabIndex.CHALLENGES)}
    >
      <ListItemComponent
        {...standing}
        dataSet={challenges.slice(0, EXPLORER_TAB_HIGHLIGHT_ITEMS_COUNT)}
        renderItem={({ item }) => (
          <DashboardChallengeCard item={item} onLockedPress={setLocked} onPressNavigationKey={TROPHY_DETAILS_REWARDS} />
        )}
      />
      <LockedChallengePopup challengeInfo={locked} onClose={() => setLocked(undefined)} />
    </HighlightCardBaseComponent>
  );
}
