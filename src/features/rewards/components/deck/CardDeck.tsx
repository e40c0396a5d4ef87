import { StyleSheet, View } from 'react-native';
import { dayjs } from '#/core/dates/dayjs';
import { formatDateMMMMD } from '#/core/dates/formatDate';
import { useThisMinute } from '#/core/dates/useToday';
import { useInLanguage } from '#/core/locale/useInLanguage';
import messages, { useText } from '#/i18n/messages';
import { TagDrawing } from '#/ui/cardTag/TagDrawing';
import { H5, PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import type { QueuedCard } from '../../overlayGamificationSlice';
import { RewardAmounts } from '../RewardAmounts';
import { RewardPicture } from '../RewardPicture';
import { Deck } from './Deck';
import { DeckCard, PICTURE_SIZE } from './DeckCard';

const { before, after } = messages.app.overlay.card.treasure;

const TINTS: Record<string, string> = {
  level: colors.BACKGROUND_CONFIRM_LIGHT,
  mission: colors.BACKGROUND_PURPLE,
  scan_challenge: colors.BACKGROUND_HIGHTLIGH_LIGHT,
  marketing: colors.BACKGROUND_BEIGE,
};

type Props = { isVisible: boolean; cards: QueuedCard[]; onRemove: (card: QueuedCard) => void };

export const CardDeck = ({ isVisible, cards, onRemove }: Props) => (
  <Deck
    isVisible={isVisible}
    label={cards[0]!.subtitle || cards[0]!.title}
    hasConfetti={cards.some(({ type }) => type !== 'marketing')}
    onRemove={(first, end) => cards.slice(first, end).forEach((card) => onRemove(card))}
  >
    {cards.map((card) => (
      <AchievementCard key={card.id} card={card} />
    ))}
  </Deck>
);

function AchievementCard({ card: { type, icon, subtitle, title, text, reward } }: { card: QueuedCard }) {
  return (
    <DeckCard
      picture={icon ? <RewardPicture icon={icon} size={PICTURE_SIZE} /> : undefined}
      tint={TINTS[type] ?? colors.BACKGROUND_WARNING_LIGHT}
      subtitle={subtitle}
      title={title}
    >
      {text ? <PS style={styles.text}>{text}</PS> : null}
      {reward.isAvailable && <RewardAmounts reward={reward} />}
      {reward.showTreasure && reward.expireDate ? <ExpiryLine date={reward.expireDate} /> : null}
    </DeckCard>
  );
}

/** A card that was never closed can come back long after its chest has gone. */
function ExpiryLine({ date }: { date: string }) {
  const text = useText();
  const formatDate = useInLanguage(formatDateMMMMD);
  if (dayjs(date).isBefore(useThisMinute())) return null;
  return (
    <View style={styles.expiry}>
      <TagDrawing name="treasure" style={styles.chest} />
      <PS style={styles.expiryText}>
        {text(before)}
        <H5>{formatDate(date)}</H5> {text(after)}
      </PS>
    </View>
  );
}

const styles = StyleSheet.create({
  text: { color: colors.TEXT_GREY_MEDIUM, textAlign: 'center' },
  expiry: {
    ...inRow,
    gap: sizes.SPACING_S,
    marginTop: sizes.SPACING_XS,
    padding: sizes.SPACING_S,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_BEIGE,
  },
  chest: { width: 32, height: 32 },
  expiryText: { flex: 1 },
});
