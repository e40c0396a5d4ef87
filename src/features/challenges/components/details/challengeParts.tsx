import { StyleSheet, View } from 'react-native';
import { IMAGE_RECYCLING, LEVEL_BASED } from '#/core/constants';
import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import messages, { useText } from '#/i18n/messages';
import { H5, PS } from '#/ui/text/Text';
import { circle } from '#/ui/theme/scaling';
import { colors, outlined, sizes } from '#/ui/theme/theme';
import { isRecurring, levelAt } from '../../challengeFacts';
import type { ChallengeRecord } from '../../challengesSlice';
import { useEndDateText } from '../../useEndDateText';
import { ChallengeRewardLabel } from '../ChallengeRewardLabel';
import { ProgressBarWithStat } from '../ProgressBarWithStat';

type Props = { limitUser?: number | string; registeredUser?: number | string };

/** How many more users a limited challenge takes. */
export function PeopleLeft({ limitUser = 0, registeredUser = 0 }: Props) {
  const text = useText();
  const people = Number(limitUser) - Number(registeredUser);
  if (!(people > 0)) return null;

  const { peopleNr, peopleToComplete, personToComplete } = messages.app.challenge.status;
  const { person } = messages.app.charityButton.detailScreen;
  return (
    <PS color={colors.TEXT_GREY_MEDIUM}>
      <H5 color={colors.TEXT_GREEN}>{text(singleOrPlural(people, person, peopleNr), { peopleNr: people })}</H5>{' '}
      {text(singleOrPlural(people, personToComplete, peopleToComplete))}
    </PS>
  );
}

/** What the challenge pays, or its chosen level. */
export const PriceTag = ({ item, activeIndex }: { item: ChallengeRecord; activeIndex: number }) => (
  <ChallengeRewardLabel
    isInline
    isVisible={item.hasReward}
    reward={levelAt(item, activeIndex)?.price ?? item.reward}
    styleWrapper={styles.pill}
  />
);

/** The way that is left; nothing for a level or a round that is done. */
export function TrophyDetailsProgressBar({ item, activeIndex }: { item: ChallengeRecord; activeIndex: number }) {
  const endDate = useEndDateText(item);
  const { trophyType, typeInterval, goal = 1, challengeStatus, extraInfo } = item;
  const { achievedAtLevel0, achievedAtLevel1, achievedAtLevel2, achievedAtLevel3, level, result } = extraInfo;
  const isReached = Boolean([achievedAtLevel0, achievedAtLevel1, achievedAtLevel2, achievedAtLevel3][activeIndex]);
  if ((trophyType === LEVEL_BASED && isReached) || (isRecurring(item) && level)) return null;

  const awaitsPhoto = trophyType === IMAGE_RECYCLING && !isReached && typeInterval !== 'INFINITY';
  return (
    <ProgressBarWithStat
      goal={awaitsPhoto ? 1 : goal}
      result={awaitsPhoto ? 0 : result}
      isEndDate={endDate}
      challengeStatus={challengeStatus}
    />
  );
}

/** Several lines become a list with dots. */
export function FullDescription({ fullDesc }: { fullDesc?: string }) {
  if (!fullDesc) return null;
  const lines = fullDesc.split(/\r?\n/);
  if (lines.length === 1) return <PS style={styles.single}>{fullDesc}</PS>;
  return (
    <View style={styles.list}>
      {lines.map((line, index) => (
        <View key={index} style={styles.row}>
          <View style={styles.dot} />
          <PS style={styles.line}>{line}</PS>
        </View>
      ))}
    </View>
  );
}

export const LevelsFullDescription = ({ data, activeIndex }: { data: ChallengeRecord; activeIndex: number }) => (
  <FullDescription fullDesc={data.levelsData[activeIndex]?.fullDescription} />
);

const styles = StyleSheet.create({
  pill: { paddingVertical: sizes.SPACING_XXS, ...outlined },
  single: { color: colors.TEXT_GREY_LIGHT, textAlign: 'center' },
  list: { gap: sizes.SPACING_XS },
  row: { flexDirection: 'row', gap: sizes.SPACING_S },
  dot: { ...circle(6), marginTop: 8, backgroundColor: colors.TEXT_GREY_LIGHT },
  line: { flex: 1, color: colors.TEXT_GREY_LIGHT },
});
