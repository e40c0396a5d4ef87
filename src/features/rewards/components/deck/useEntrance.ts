import { useEffect } from 'react';
import { useSharedValue, withDelay, withSpring } from 'react-native-reanimated';

/** Springs from 0 to 1, once. For who wants less motion it is there at once. */
export function useEntrance(delay = 0) {
  const way = useSharedValue(0);
  useEffect(() => way.set(withDelay(delay, withSpring(1, { mass: 1, damping: 13, stiffness: 170 }))), [way, delay]);
  return way;
}
