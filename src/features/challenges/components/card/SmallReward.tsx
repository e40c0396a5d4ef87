import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { outlined, sizes } from '#/ui/theme/theme';
import { ChallengeRewardLabel, type ChallengeReward } from '../ChallengeRewardLabel';

/** The reward in one small frame, for cards and cells. */
export const SmallReward = ({ reward, style }: { reward?: ChallengeReward; style?: StyleProp<ViewStyle> }) => (
  <ChallengeRewardLabel
    isVisible
    isSmall
    isInline
    shouldShowPointsText={false}
    reward={reward}
    rowStyle={[styles.frame, style]}
    styleWrapper={styles.value}
  />
);

const styles = StyleSheet.create({
  frame: { paddingHorizontal: 6, paddingVertical: sizes.SPACING_XXS, ...outlined, borderRadius: 12 },
  value: { gap: 2, paddingHorizontal: 0, paddingVertical: 0 },
});
