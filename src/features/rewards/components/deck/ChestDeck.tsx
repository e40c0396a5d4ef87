import type { TreasurePayload } from '#/api/proto/tobrin/gamification/v1/treasure';
import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import { useSelect } from '#/core/store/useSelect';
import { getStreakDailyImage, getStreakImage } from '#/features/streaks/streakPictures';
import { selectActiveStreaks } from '#/features/streaks/streaksSelectors';
import messages, { useText } from '#/i18n/messages';
import { colors } from '#/ui/theme/theme';
import { OVERLAY_ICON_MAP } from '../../overlayCardMaps';
import { RewardAmounts } from '../RewardAmounts';
import { Deck } from './Deck';
import { DeckCard, PICTURE_SIZE } from './DeckCard';
import { OpeningChest } from './OpeningChest';

const { missions, overlay, streaks } = messages.app;
const { dailyStreak, missionStreak, weeklyRecycle } = streaks;

/** For one, and for more. */
const STREAK_TITLES = new Map([
  ['SCAN_DAILY', [dailyStreak.title.active, dailyStreak.title.active_plural] as const],
  ['MISSIONS', [missionStreak.title.active, missionStreak.title.active] as const],
  ['RECYCLE', [weeklyRecycle.title.active, weeklyRecycle.title.active_plural] as const],
]);

type Props = { isVisible: boolean; chests: TreasurePayload[]; onClose: () => void };

export function ChestDeck({ isVisible, chests, onClose }: Props) {
  const text = useText();
  return (
    <Deck isVisible={isVisible} label={text(overlay.card.treasure.opened)} onClose={onClose}>
      {chests.map((chest) => (
        <ChestCard key={chest.treasureId} chest={chest} />
      ))}
    </Deck>
  );
}

function useOrigin({ type, streakType, userStreakId, userStreakInRow: count, missionCounter }: TreasurePayload) {
  const text = useText();
  const streak = useSelect(selectActiveStreaks).find(({ id }) => id === userStreakId);
  const titles = type === 'STREAK' && STREAK_TITLES.get(streakType);
  if (!titles)
    return { title: text(missions.info.title, { missionNum: missionCounter }), icon: OVERLAY_ICON_MAP.MISSION };

  const ownPicture = streak && streakType !== 'SCAN_DAILY' && getStreakImage(streak, 'SUCCESS');
  return {
    title: text(singleOrPlural(count, titles[0], titles[1]), { value: count }),
    icon: ownPicture || getStreakDailyImage(count, 'SUCCESS'),
  };
}

function ChestCard({ chest }: { chest: TreasurePayload }) {
  const text = useText();
  const { title, icon } = useOrigin(chest);
  return (
    <DeckCard
      picture={<OpeningChest icon={icon} size={PICTURE_SIZE * 1.3} />}
      tint={colors.BACKGROUND_PURPLE}
      subtitle={text(overlay.card.treasure.opened)}
      title={title}
    >
      <RewardAmounts reward={chest.reward} />
    </DeckCard>
  );
}
