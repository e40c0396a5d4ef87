import { StyleSheet, View } from 'react-native';
import { LEVEL_BASED } from '#/core/constants';
import { ExpandableText } from '#/ui/ExpandableText';
import { H1, P } from '#/ui/text/Text';
import { circle, scale } from '#/ui/theme/scaling';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { challengeOf, isLottery, statusFlags, type AnyLottery } from '../../challengeFacts';
import type { ChallengeRecord } from '../../challengesSlice';
import { ChallengePicture } from '../ChallengePicture';
import { EarnedLine, earnedOf } from './EarnedLine';
import { StatusTag } from './StatusTag';
import { UpdateAppCard } from './UpdateAppCard';

type Props = {
  item: ChallengeRecord | AnyLottery;
  activeIndex?: number;
  /** This version of the app can't show the record. */
  isDefault?: boolean;
  isHidden?: boolean;
  isCantComplete?: boolean;
  /** It was opened to be done, not as a trophy. */
  fromChallenges: boolean;
};

/** The head of the details: picture, tags, name and description. */
export function ViewShotContent({ item, activeIndex = 0, isDefault, isHidden, isCantComplete, fromChallenges }: Props) {
  if (isDefault) return <UpdateAppCard />;

  const challenge = challengeOf(item);
  const shown = challenge?.trophyType === LEVEL_BASED ? challenge.levelsData[activeIndex] : item;
  const earned = challenge && !fromChallenges ? earnedOf(challenge) : undefined;
  const { isPending, ...flags } = statusFlags(challenge?.challengeStatus);
  return (
    <View style={styles.card}>
      <View style={styles.frame}>
        <ChallengePicture source={item.image?.source && shown?.image?.source} size={104} />
      </View>
      <View style={styles.tags}>
        <StatusTag fromChallenges={fromChallenges} isNew={'extraInfo' in item && item.extraInfo.isNew} />
        <StatusTag fromChallenges={fromChallenges} isHidden={isHidden} />
        <StatusTag
          {...flags}
          fromChallenges={fromChallenges}
          isProgressPending={isPending}
          isCantComplete={isCantComplete}
          isDone={Boolean(earned)}
        />
      </View>
      {shown?.name ? <H1>{shown.name}</H1> : null}
      {isLottery(item) ? (
        <ExpandableText
          message={item.fullDescription}
          lotteryId={item.id}
          lotteryTitle={item.name}
          systemId={item.systemId}
          subSystemId={item.subSystemId}
        />
      ) : (
        <P color={colors.TEXT_GREY_MEDIUM}>{shown?.description}</P>
      )}
      {earned && <EarnedLine earned={earned} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: sizes.SPACING_XXS },
  frame: {
    ...circle(128),
    alignSelf: 'center',
    ...centred,
    marginTop: -80,
    marginBottom: scale(16),
    backgroundColor: colors.BACKGROUND_WHITE,
    boxShadow: '0 4px 16px rgba(16, 19, 24, 0.12)',
  },
  tags: { flexDirection: 'row', flexWrap: 'wrap' },
});
