import { StyleSheet, View } from 'react-native';
import { getAchievedTrophies } from '#/core/entityAccess/getAchievedTrophies';
import { H5 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { challengeOf } from '../challengeFacts';
import type { ChallengeRecord } from '../challengesSlice';
import type { ChallengeOrLottery } from '../combinedSelectors';
import { TrophyCell } from './TrophyCell';

type Props = { title: string; items: ChallengeOrLottery[]; onItemPress: (item: ChallengeRecord) => void };

/** The level of a recurring challenge counts its completions. */
function isEarned({ trophyType, achievedAt, extraInfo: { level } }: ChallengeRecord) {
  const trophy = {
    trophy_type: trophyType,
    achievedAt,
    userLevel: level,
    recurringAmount: level,
    extraInfo: { level },
  };
  return getAchievedTrophies([trophy]).length > 0;
}

/** What the user has earned in one category. */
export function TrophiesGrid({ title, items, onItemPress }: Props) {
  const trophies = items
    .flatMap((item) => challengeOf(item) ?? [])
    .filter((challenge) => challenge.showInUserTrophies && isEarned(challenge))
    .sort((a, b) => Number(a.order) - Number(b.order));
  if (!trophies.length) return null;
  return (
    <View>
      {title ? (
        <H5 role="heading" style={styles.title}>
          {title}
        </H5>
      ) : null}
      <View style={styles.grid}>
        {trophies.map((trophy) => (
          <TrophyCell key={trophy.id} data={trophy} onPress={() => onItemPress(trophy)} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { margin: sizes.SPACING_S, marginTop: sizes.SPACING_M, color: colors.TEXT_GREY_LIGHT },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
});
