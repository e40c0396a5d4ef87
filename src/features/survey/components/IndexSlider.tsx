import { Children, useEffect, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { focus } from '#/platform/focus';
import { nativeDriver, usePrefersReducedMotion } from '#/platform/motion';
import { useWindowSize } from '#/platform/windowSize';
import { isSmallScreenHeightBase } from '#/ui/theme/scaling';

export const LAZY_LOAD_MODES = { STEP: 'step', FULL_UNLOAD: 'fullUnload', NEVER_UNLOAD: 'neverUnload' } as const;

/** How many of the pages last visited stay drawn. */
const KEPT_PAGES = { step: 2, fullUnload: 1, neverUnload: Infinity };

const COUPON_HEIGHT = isSmallScreenHeightBase ? 235 : 245;

type Props = {
  index: number;
  children: ReactNode;
  screenWidth?: number;
  slideDuration?: number;
  withLazyLoad?: boolean;
  lazyLoadMode?: keyof typeof KEPT_PAGES;
  /** Gives the row the height of that many coupons, in place of that of its tallest page. */
  numberOfCouponsItems?: number;
};

/** Pages side by side, which slide when `index` changes. Only the one on show can be reached. */
export function IndexSlider({
  index,
  children,
  screenWidth: givenWidth,
  slideDuration = 300,
  withLazyLoad = false,
  lazyLoadMode = LAZY_LOAD_MODES.STEP,
  numberOfCouponsItems,
}: Props) {
  const duration = usePrefersReducedMotion() ? 0 : slideDuration;
  const { width } = useWindowSize();
  const screenWidth = givenWidth ?? width;
  const [shift] = useState(() => new Animated.Value(0));
  // A browser would scroll towards a control that takes the focus on its way in, and leave the row askew.
  const [arrivedAt, setArrivedAt] = useState(0);
  const [visited, setVisited] = useState([lazyLoadMode === LAZY_LOAD_MODES.STEP ? Math.max(index - 1, 0) : 0]);
  if (visited[0] !== index) setVisited([...new Set([index, ...visited])].slice(0, KEPT_PAGES[lazyLoadMode]));

  useEffect(() => {
    const toValue = -index * screenWidth;
    Animated.timing(shift, { toValue, duration, ...nativeDriver }).start(
      ({ finished }) => finished && setArrivedAt(index),
    );
  }, [shift, index, screenWidth, duration]);

  const pages = Children.toArray(children);
  const height = numberOfCouponsItems && numberOfCouponsItems * COUPON_HEIGHT;
  return (
    <View style={[styles.window, { width: screenWidth }]}>
      <Animated.View
        style={[styles.row, { width: pages.length * screenWidth, height, transform: [{ translateX: shift }] }]}
      >
        {pages.map((page, at) => (
          <View key={at} {...focus.inert(at !== index || at !== arrivedAt)} style={{ width: screenWidth }}>
            {(!withLazyLoad || visited.includes(at)) && page}
          </View>
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ window: { overflow: 'hidden' }, row: { flexDirection: 'row' } });
