import { useEffect, useRef, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue, type SharedValue } from 'react-native-reanimated';
import { focus } from '#/platform/focus';
import { SnapScroll, type SnapScrollHandle } from '#/platform/snapScroll';
import { useWindowSize } from '#/platform/windowSize';

export type TabRoute<Key extends string = string> = { key: Key; title: string };

export type TabBarProps = {
  routes: TabRoute[];
  index: number;
  onIndexChange: (index: number) => void;
  /** Follows the pages while they move: 0.5 is halfway between the first and the second. */
  position: SharedValue<number>;
};

type Props<Key extends string> = Omit<TabBarProps, 'routes' | 'position'> & {
  routes: TabRoute<Key>[];
  renderScene: (route: TabRoute<Key>) => ReactNode;
  TabBar: ComponentType<TabBarProps>;
  /** The pages begin to move, and come to rest. */
  onSwipeStart?: () => void;
  onSwipeEnd?: () => void;
};

/** Pages side by side, as wide as the window. The owner holds the index, which a swipe or a tap asks to change. */
export function TabView<Key extends string>({
  routes,
  index,
  onIndexChange,
  renderScene,
  TabBar,
  onSwipeStart,
  onSwipeEnd,
}: Props<Key>) {
  const { width } = useWindowSize();
  const pager = useRef<SnapScrollHandle>(null);
  const restsOn = useRef(0);
  const wasMoving = useRef(false);
  const position = useSharedValue(0);

  useEffect(() => {
    const isNextTo = Math.abs(restsOn.current - index) === 1;
    pager.current?.showPage(index, isNextTo);
  }, [index, width]);

  function follow(place: number) {
    const page = Math.round(place);
    position.set(place);
    const isMoving = Math.abs(place - page) > 0.01;
    if (isMoving !== wasMoving.current) (isMoving ? onSwipeStart : onSwipeEnd)?.();
    wasMoving.current = isMoving;
    if (isMoving || page === restsOn.current) return;
    restsOn.current = page;
    if (page !== index) onIndexChange(page);
  }

  return (
    <View style={styles.frame}>
      <TabBar routes={routes} index={index} onIndexChange={onIndexChange} position={position} />
      <SnapScroll ref={pager} pageWidth={width} onMove={follow}>
        {routes.map((route, page) => (
          <View key={route.key} {...focus.inert(page !== index)} style={styles.frame}>
            {renderScene(route)}
          </View>
        ))}
      </SnapScroll>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
