import { useEffect, useRef, type ComponentType, type ReactNode } from 'react';
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { useSharedValue, type SharedValue } from 'react-native-reanimated';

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
};

/** Pages side by side, as wide as the window. The owner holds the index, which a swipe or a tap asks to change. */
export function TabView<Key extends string>({ routes, index, onIndexChange, renderScene, TabBar }: Props<Key>) {
  const { width } = useWindowDimensions();
  const pager = useRef<ScrollView>(null);
  const restsOn = useRef(0);
  const position = useSharedValue(0);

  useEffect(() => {
    const isNextTo = Math.abs(restsOn.current - index) === 1;
    pager.current?.scrollTo({ x: index * width, animated: isNextTo });
  }, [index, width]);

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const place = nativeEvent.contentOffset.x / width;
    const page = Math.round(place);
    position.set(place);
    if (Math.abs(place - page) > 0.01 || page === restsOn.current) return;
    restsOn.current = page;
    if (page !== index) onIndexChange(page);
  }

  return (
    <View style={styles.frame}>
      <TabBar routes={routes} index={index} onIndexChange={onIndexChange} position={position} />
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={follow}
        style={styles.frame}
      >
        {routes.map((route, page) => (
          <View key={route.key} aria-hidden={page !== index} style={[styles.page, { width }]}>
            {renderScene(route)}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  page: { flexGrow: 1 },
});
