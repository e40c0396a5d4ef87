import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '#/core/navigation/navigationService';
import { TROPHY_DETAILS, type TROPHY_DETAILS_REWARDS } from '#/core/routes';
import { H4, PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { challengeOf, hasCard, isLottery, statusFlags } from '../challengeFacts';
import type { ChallengeRecord } from '../challengesSlice';
import type { ChallengeOrLottery } from '../combinedSelectors';
import { reportLotteryPress } from '../reportLotteryPress';
import { ProgressOrLock } from './card/ProgressOrLock';
import { SmallReward } from './card/SmallReward';
import { StatusBlock } from './card/StatusBlock';
import { ChallengesCard, HEADER_HEIGHT } from './ChallengesCard';
import { TextStatus } from './TextStatus';

type Props = {
  item: ChallengeOrLottery;
  /** Takes the press of a locked challenge. */
  onLockedPress: (challenge: ChallengeRecord) => void;
  /** The route that any other press opens. */
  onPressNavigationKey?: typeof TROPHY_DETAILS | typeof TROPHY_DETAILS_REWARDS;
};

/** A challenge or a lottery in a row of cards. */
export const DashboardChallengeCard = memo(function DashboardChallengeCard({
  item,
  onLockedPress,
  onPressNavigationKey = TROPHY_DETAILS,
}: Props) {
  if (!hasCard(item)) return null;

  const challenge = challengeOf(item);
  const { isLocked, isFavorit, challengeStatus } = challenge?.extraInfo ?? {};
  const flags = statusFlags(challengeStatus);
  const reward = challenge?.hasReward ? challenge.reward : undefined;

  function open() {
    if (isLottery(item)) reportLotteryPress(item, 'dashboard');
    if (challenge && isLocked) onLockedPress(challenge);
    else navigate(onPressNavigationKey, { item, isChallenge: true });
  }

  return (
    <ChallengesCard
      data={item}
      brandId={challenge?.brandId}
      imageSource={item.image?.source}
      bgSource={(challenge ? challenge.cardBackgroundImage : item.backgroundImage)?.source}
      imageInactive={challenge?.imageInactive?.source}
      isLocked={isLocked}
      isPending={flags.isPending}
      isUnderReview={flags.isUnderReview}
      onPress={open}
    >
      <View style={styles.content}>
        <View style={styles.info}>
          <StatusBlock {...flags} isFavourite={isFavorit} isLocked={isLocked} reward={reward} />
          {!isLocked && <SmallReward reward={reward} />}
        </View>
        <H4 numberOfLines={1}>{item.name}</H4>
        {challenge && (
          <PS numberOfLines={2} style={styles.description}>
            {challenge.description}
          </PS>
        )}
        <View style={styles.foot}>
          <ProgressOrLock item={item} />
        </View>
      </View>
      {item.extraInfo.isNew && (
        <View style={styles.new}>
          <TextStatus status="new" />
        </View>
      )}
    </ChallengesCard>
  );
});

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: sizes.SPACING_BASE, paddingTop: sizes.SPACING_S },
  info: { minHeight: 26, ...inRow, justifyContent: 'space-between' },
  description: { minHeight: 42, marginBottom: sizes.SPACING_XXS, color: colors.TEXT_GREY_LIGHT },
  foot: { marginTop: 'auto' },
  new: { position: 'absolute', top: sizes.SPACING_XS - HEADER_HEIGHT, left: sizes.SPACING_S },
});
