import { StyleSheet, View } from 'react-native';
import { useSelect } from '#/core/store/useSelect';
import { lazyComponent } from '#/platform/lazyComponent';
import { selectFloatingRewards } from '../rewardsSelectors';

const RewardBubble = lazyComponent(() => import('./RewardBubble'), 'RewardBubble');

/** What was just earned rises over the screen. */
export function FloatingRewardsList() {
  const items = useSelect(selectFloatingRewards);
  if (!items.length) return null;
  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, styles.layer]}>
      {items.map((item, place) => (
        <RewardBubble key={item.id} item={item} place={place} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ layer: { alignItems: 'center', pointerEvents: 'none' } });
