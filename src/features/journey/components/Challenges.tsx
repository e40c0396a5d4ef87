import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Summit } from '#/assets/illustrations/journeyScenes';
import { navigate } from '#/core/navigation/navigationService';
import { CHALLENGES_HISTORY, TROPHY_DETAILS } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { useHasLasted } from '#/core/time/useHasLasted';
import { challengeOf, isLottery } from '#/features/challenges/challengeFacts';
import type { ChallengeRecord } from '#/features/challenges/challengesSlice';
import {
  selectChallengesAndLotteriesGrouped,
  type CategoryGroup,
  type ChallengeOrLottery,
} from '#/features/challenges/combinedSelectors';
import { LockedChallengePopup } from '#/features/challenges/components/LockedChallengePopup';
import { reportLotteryPress } from '#/features/challenges/reportLotteryPress';
import { useFetchedChallenges } from '#/features/challenges/useFetchedChallenges';
import messages, { useText } from '#/i18n/messages';
import { EmptyState } from '#/ui/layout/EmptyState';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { ChallengesList } from './ChallengesList';
import { Chip } from './Chip';
import { ScenicTab } from './ScenicTab';

/** In milliseconds, the longest that a screen needs to slide over another one. */
const SLIDE = 1000;

const isClosed = ({ blockBeforeScan, extraInfo: { isLocked, level = -1 } }: ChallengeRecord) =>
  isLocked || (blockBeforeScan && level < 0);

/** A sold out challenge has no cell, so it must not be the end of its group, or all of it. */
const withoutSoldOut = (groups: CategoryGroup[]) =>
  groups
    .map((group) => ({ ...group, data: group.data.filter((item) => !challengeOf(item)?.soldOut) }))
    .filter(({ data }) => data.length);

/** The journey's list of challenges and lotteries. */
export function Challenges() {
  const text = useText();
  const isFocused = useIsFocused();
  const isCovered = useHasLasted(!isFocused, SLIDE);
  const groups = withoutSoldOut(useSelect(selectChallengesAndLotteriesGrouped));
  const fetched = useFetchedChallenges(isFocused);
  const [locked, setLocked] = useState<ChallengeRecord>();
  const { screen, list } = messages.app.challenges;
  const { titleV2, desV2 } = messages.app.dashboard.challenges.completedAll;

  function open(item: ChallengeOrLottery) {
    if (isLottery(item)) {
      reportLotteryPress(item, 'challanges_list');
      navigate(TROPHY_DETAILS, { item });
    } else if (isClosed(item)) setLocked(item);
    else navigate(TROPHY_DETAILS, { item, isChallenge: true });
  }

  if (isCovered) return null;
  return (
    <ScenicTab
      title={text(screen.title)}
      scene={<Summit width="100%" height="100%" />}
      chip={<Chip isOnDark label={text(list.button.history)} onPress={() => navigate(CHALLENGES_HISTORY)} />}
    >
      {fetched.phase !== 'awaited' && <ChallengesList groupedData={groups} onItemPress={open} />}
      <ListPlaceholder {...fetched} isSmall={groups.length > 0}>
        {!groups.length && <EmptyState title={text(titleV2)} text={text(desV2)} />}
      </ListPlaceholder>
      <LockedChallengePopup challengeInfo={locked} onClose={() => setLocked(undefined)} />
    </ScenicTab>
  );
}
