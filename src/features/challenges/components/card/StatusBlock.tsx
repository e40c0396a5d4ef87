import { StyleSheet, View } from 'react-native';
import { FadeMask } from '#/platform/fadeMask';
import { Icon } from '#/ui/picture/Icon';
import { colors, inRow } from '#/ui/theme/theme';
import type { ChallengeReward } from '../ChallengeRewardLabel';
import { TextStatus } from '../TextStatus';

type Props = {
  isFavourite?: boolean;
  isNew?: boolean;
  isLocked?: boolean;
  isPending?: boolean;
  isUnderReview?: boolean;
  isPendingProcess?: boolean;
  /** Its label shares the row, and gets room. */
  reward?: ChallengeReward;
};

function widthBeside({ cash, points }: ChallengeReward = {}) {
  if (cash && points) return '55%';
  return cash || points ? '75%' : '100%';
}

/** A challenge's tags in a row that fades out where it runs out of room. */
export const StatusBlock = ({
  isFavourite,
  isNew,
  isLocked,
  isPending,
  isUnderReview,
  isPendingProcess,
  reward,
}: Props) => (
  <FadeMask from={0.6} style={[styles.mask, { width: widthBeside(reward) }]}>
    <View style={styles.row}>
      {isFavourite && <Icon name="heart-filled" size={20} color={colors.TEXT_ERROR} style={styles.heart} />}
      {isNew && <TextStatus status="new" />}
      {isLocked && <TextStatus status="locked" />}
      {isPending && <TextStatus status="progressPending" />}
      {isUnderReview && <TextStatus status="underReview" />}
      {isPendingProcess && <TextStatus status="inProgress" />}
    </View>
  </FadeMask>
);

const styles = StyleSheet.create({
  mask: { flexShrink: 1 },
  row: inRow,
  heart: { marginRight: 6 },
});
