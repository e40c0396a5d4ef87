import { StyleSheet } from 'react-native';
import { colors, sizes } from '#/ui/theme/theme';
import { levelAt } from '../../challengeFacts';
import type { ChallengeRecord } from '../../challengesSlice';
import { ChallengeRewardLabel } from '../ChallengeRewardLabel';

/** What the challenge pays, or its chosen level. */
export const PriceTag = ({ item, activeIndex }: { item: ChallengeRecord; activeIndex: number }) => (
  <ChallengeRewardLabel
    isInline
    isVisible={item.hasReward}
    reward={levelAt(item, activeIndex)?.price ?? item.reward}
    styleWrapper={styles.pill}
  />
);

const styles = StyleSheet.create({
  pill: { paddingVertical: sizes.SPACING_XXS, borderWidth: 1, borderColor: colors.BORDER_GREY },
});
