import { StyleSheet, View } from 'react-native';
import { IMAGE_RECYCLING } from '#/core/constants';
import { formatDateYYYYMMDD } from '#/core/dates/formatDate';
import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import messages, { useText } from '#/i18n/messages';
import { Icon } from '#/ui/picture/Icon';
import { H6 } from '#/ui/text/Text';
import { disc } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { isRecurring } from '../../challengeFacts';
import type { ChallengeRecord } from '../../challengesSlice';

/** When the trophy was earned, or how often. */
type Earned = { achievedAt: string } | { times: number };

export function earnedOf(challenge: ChallengeRecord): Earned | undefined {
  const { trophyType, status, achievedAt, extraInfo } = challenge;
  const isDone = status === 'SUCCESS';
  if (trophyType === IMAGE_RECYCLING && !isDone) return undefined;
  if (isRecurring(challenge) && extraInfo.result) return isDone ? { achievedAt } : { times: extraInfo.result };
  return achievedAt ? { achievedAt } : undefined;
}

export const EarnedLine = ({ earned }: { earned: Earned }) =>
  'times' in earned ? <EarnedRecurringChallenge amount={earned.times} /> : <EarnedChallenge {...earned} />;

export function EarnedChallenge({ achievedAt }: { achievedAt: string }) {
  const text = useText();
  return <Checked>{`${text(messages.app.trophies.details.earned)} ${formatDateYYYYMMDD(achievedAt)}`}</Checked>;
}

export function EarnedRecurringChallenge({ amount }: { amount: number }) {
  const text = useText();
  const { completedTimes } = messages.app.trophyDetails;
  return <Checked>{text(singleOrPlural(amount, completedTimes.singular, completedTimes), { amount })}</Checked>;
}

const Checked = ({ children }: { children: string }) => (
  <View style={styles.line}>
    <View style={styles.disc}>
      <Icon name="check" size={14} color={colors.TEXT_WHITE} />
    </View>
    <H6 style={styles.words}>{children}</H6>
  </View>
);

const styles = StyleSheet.create({
  line: { ...inRow, gap: sizes.SPACING_XS, marginTop: sizes.SPACING_XS },
  disc: { ...disc(20), backgroundColor: colors.BACKGROUND_GREEN_MEDIUM },
  words: { flexShrink: 1, color: colors.TEXT_GREEN, textTransform: 'uppercase' },
});
