import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChallengesDrawing } from '#/assets/illustrations/challengeDrawings';
import { navigate } from '#/core/navigation/navigationService';
import { TROPHY_DETAILS_REWARDS } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { helpButton, RewardsTabHeaderCard } from '#/features/balance/components/RewardsTabHeaderCard';
import messages, { useText } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { drawnAtOnce } from '#/ui/layout/drawnAtOnce';
import { EmptyState } from '#/ui/layout/EmptyState';
import { useKeptScroll } from '#/ui/layout/useKeptScroll';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { sizes } from '#/ui/theme/theme';
import { selectRewardPageChallenges } from '../challengesSelectors';
import type { ChallengeRecord } from '../challengesSlice';
import { useRenewedChallenges } from '../useRenewedChallenges';
import { ChallengesCell } from './ChallengesCell';
import { LockedChallengePopup } from './LockedChallengePopup';

const { titleV2, desV2 } = messages.app.dashboard.challenges.completedAll;

/** The store's tab of the challenges that pay. Other screens keep them fresh. */
export function ChallengesTab() {
  const text = useText();
  const fetched = useRenewedChallenges();
  const challenges = useSelect(selectRewardPageChallenges);
  const [locked, setLocked] = useState<ChallengeRecord>();

  function open(item: ChallengeRecord) {
    if (item.extraInfo.isLocked || item.blockBeforeScan) setLocked(item);
    else navigate(TROPHY_DETAILS_REWARDS, { item, isChallenge: true });
  }

  return (
    <>
      <FlashList
        {...drawnAtOnce}
        {...useKeptScroll('challenges')}
        data={challenges}
        keyExtractor={({ id }) => id}
        maintainVisibleContentPosition={{ disabled: true }}
        ListHeaderComponent={HeaderComponent}
        ListEmptyComponent={
          <ListPlaceholder {...fetched}>
            <EmptyState title={text(titleV2)} text={text(desV2)} />
          </ListPlaceholder>
        }
        renderItem={({ item }) => (
          <View style={styles.cell}>
            <ChallengesCell showSingleItems data={item} onPress={() => open(item)} />
          </View>
        )}
        contentContainerStyle={styles.list}
      />
      <LockedChallengePopup challengeInfo={locked} onClose={() => setLocked(undefined)} />
    </>
  );
}

function HeaderComponent() {
  const text = useText();
  return (
    <RewardsTabHeaderCard
      mainImage={ChallengesDrawing}
      title={text(messages.app.rewards.tabs.challenges.main.title)}
      themeColor="#FFCBBC"
      buttonList={[helpButton(() => IntercomService.openChallengeTabPageArticle())]}
    />
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: sizes.SPACING_BASE },
  cell: { marginHorizontal: sizes.SPACING_BASE },
});
