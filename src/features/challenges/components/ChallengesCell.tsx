import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { FN, H4 } from '#/ui/text/Text';
import { colors, inRow, outlined, sizes } from '#/ui/theme/theme';
import { challengeOf, isRecurring, statusFlags } from '../challengeFacts';
import type { ChallengeRecord } from '../challengesSlice';
import type { ChallengeOrLottery } from '../combinedSelectors';
import { ProgressOrLock } from './card/ProgressOrLock';
import { SmallReward } from './card/SmallReward';
import { StatusBadge, type BadgeLook } from './card/StatusBadge';
import { StatusBlock } from './card/StatusBlock';
import { ChallengePicture } from './ChallengePicture';
import { TextStatus } from './TextStatus';

type Props = {
  data: ChallengeOrLottery;
  /** With `dataLength`, its place in a group, whose ends are rounded. */
  index?: number;
  dataLength?: number;
  onPress: (item: ChallengeOrLottery) => unknown;
  /** A card by itself. */
  showSingleItems?: boolean;
};

const isBlocked = (challenge?: ChallengeRecord) =>
  Boolean(challenge?.blockBeforeScan || (isRecurring(challenge) && challenge?.extraInfo.isLocked));

function badgeOf(challenge?: ChallengeRecord): BadgeLook | undefined {
  const { isUnderReview, isPending } = statusFlags(challenge?.extraInfo.challengeStatus);
  if (challenge?.extraInfo.isHidden) return { icon: 'eye-off', backgroundColor: colors.TEXT_GREY_LIGHT };
  if (isBlocked(challenge)) return { icon: 'lock-filled', backgroundColor: colors.TEXT_BLACK };
  if (isUnderReview) return { icon: 'reload', backgroundColor: colors.BACKGROUND_HIGHTLIGH_LIGHT };
  return isPending ? { icon: 'reload', backgroundColor: colors.BACKGROUND_BEIGE } : undefined;
}

function pressReport(item: ChallengeOrLottery) {
  const { goal = 1, reward, extraInfo, brandId } = challengeOf(item) ?? {};
  const progress = goal ? (extraInfo?.result ?? 0) / goal : 0;
  return {
    brandId,
    data: {
      id: item.id,
      title: item.name,
      progress,
      rewardAmount: reward ? reward.cash || reward.points : null,
      rewardType: (reward?.cash && 'cash') || (reward?.points && 'points') || null,
      // To those who read the events it means "no progress yet".
      locked: !progress,
    },
  };
}

/** A challenge or a lottery as a row of a list. */
export const ChallengesCell = memo(function ChallengesCell({
  data,
  index = 0,
  dataLength = 0,
  onPress,
  showSingleItems = false,
}: Props) {
  const challenge = challengeOf(data);
  if (challenge?.soldOut) return null;

  const { isLocked, isHidden, challengeStatus } = challenge?.extraInfo ?? {};
  const isDimmed = isBlocked(challenge);
  const badge = badgeOf(challenge);
  return (
    <AnalyticsTouchable
      activeOpacity={0.7}
      analyticsEvent={ANALYTICS_EVENTS.CHALLENGES_CLICK_CHALLENGE}
      analyticsEventPayload={pressReport(data)}
      onPress={() => onPress(data)}
      style={[
        styles.cell,
        (showSingleItems || index === 0) && styles.first,
        (showSingleItems || index === dataLength - 1) && styles.last,
        showSingleItems && styles.single,
      ]}
    >
      <View style={styles.left}>
        <View>
          <ChallengePicture source={(isDimmed ? challenge?.imageInactive : data.image)?.source} size={64} />
          {badge && <StatusBadge {...badge} size={25} beyond={0} />}
        </View>
        {challenge?.hasReward && !isDimmed && <SmallReward reward={challenge.reward} style={styles.reward} />}
      </View>
      <View style={styles.right}>
        <View>
          <View style={styles.tags}>
            {isHidden && <TextStatus status="hidden" />}
            <StatusBlock
              {...statusFlags(challengeStatus)}
              isNew={data.extraInfo.isNew && !isDimmed}
              isLocked={isLocked}
            />
          </View>
          <H4 color={isDimmed ? colors.TEXT_GREY_LIGHT : colors.TEXT_BLACK}>{data.name}</H4>
          {challenge?.description ? <FN color={colors.TEXT_GREY_LIGHT}>{challenge.description}</FN> : null}
        </View>
        <View style={challenge && styles.foot}>
          <ProgressOrLock item={data} />
        </View>
      </View>
    </AnalyticsTouchable>
  );
});

const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    gap: sizes.SPACING_BASE,
    padding: sizes.SPACING_BASE,
    ...outlined,
    borderTopWidth: 0,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  first: { borderTopWidth: 1, borderTopLeftRadius: sizes.RADIUS_L, borderTopRightRadius: sizes.RADIUS_L },
  last: { borderBottomLeftRadius: sizes.RADIUS_L, borderBottomRightRadius: sizes.RADIUS_L },
  single: { marginVertical: sizes.SPACING_XS },
  left: { width: 64, alignItems: 'center' },
  reward: { flexDirection: 'column', gap: 2, marginTop: sizes.SPACING_XS, marginHorizontal: -sizes.SPACING_S },
  right: { flex: 1, justifyContent: 'space-between' },
  tags: inRow,
  foot: { marginTop: sizes.SPACING_S },
});
