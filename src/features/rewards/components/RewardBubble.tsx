import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useDispatch } from 'react-redux';
import { selectIsHideJourneyTab, selectIsHideXpVisibility } from '#/core/appInfo/accessLevels';
import { useSelect } from '#/core/store/useSelect';
import { usePrefersReducedMotion } from '#/platform/motion';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { hasAmounts } from '../cardReward';
import { FloatingRewardActions, type QueuedReward } from '../floatingRewardsSlice';
import { RewardAmounts } from './RewardAmounts';
import { RewardPicture } from './RewardPicture';

const LIFETIME = 1000;
const ROW_HEIGHT = 56;

/** The moments of its life at which it has popped up, settled and begun to fade. */
const MOMENTS = [0, 0.12, 0.22, 0.8, 1];

export function RewardBubble({ item: { id, icon, ...item }, place }: { item: QueuedReward; place: number }) {
  const dispatch = useDispatch();
  const [row] = useState(place); // it keeps its course when an earlier one leaves
  const isXpHidden = useSelect(selectIsHideXpVisibility);
  const isJourneyHidden = useSelect(selectIsHideJourneyTab);
  const reward = isXpHidden || isJourneyHidden ? { ...item.reward, xp: 0 } : (item.reward ?? {});
  const isStill = usePrefersReducedMotion();
  const age = useSharedValue(isStill ? 0.5 : 0);

  useEffect(() => {
    if (!isStill) age.set(withTiming(1, { duration: LIFETIME, easing: Easing.linear }));
    const timer = setTimeout(() => dispatch(FloatingRewardActions.removeItem(id)), LIFETIME);
    return () => clearTimeout(timer);
  }, [age, dispatch, id, isStill]);

  const rising = useAnimatedStyle(() => ({
    opacity: interpolate(age.value, MOMENTS, [0, 1, 1, 1, 0]),
    transform: [
      { translateY: row * ROW_HEIGHT + interpolate(age.value, MOMENTS, [0, -30, -40, -70, -100]) },
      { scale: interpolate(age.value, MOMENTS, [0.5, 1.12, 1, 1, 0.9]) },
    ],
  }));

  const hasTags = hasAmounts(reward) || Boolean(reward.tickets);
  if (!icon && !hasTags) return null;
  return (
    <Animated.View testID="reward-bubble" style={[styles.bubble, rising]}>
      {icon ? <RewardPicture icon={icon} size={32} /> : null}
      {hasTags && <RewardAmounts reward={reward} isStill />}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    position: 'absolute',
    top: '30%',
    ...inRow,
    gap: sizes.SPACING_XS,
    padding: sizes.SPACING_XS,
    borderRadius: 28,
    backgroundColor: colors.BACKGROUND_WHITE,
    boxShadow: '0 6px 20px #10131840',
  },
});
