import { Children, useEffect, useRef, useState, type PropsWithChildren } from 'react';
import { StyleSheet, View, type GestureResponderEvent, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';
import { focus } from '#/platform/focus';
import { inPoints } from '#/platform/windowSize';
import { createSwiperPagination } from '#/ui/SwiperPagination';
import { colors, sizes } from '#/ui/theme/theme';

const TURN_AFTER = 2000;
const GAP = sizes.SPACING_S;
/** How far a finger has to go sideways to take hold of the cards, and to turn the page. */
const GRIP = 10;
const SWIPE = 40;

const pagination = createSwiperPagination({
  dotActiveColor: colors.BRAND_GREEN_MEDIUM,
  styleContainer: { top: 0, marginTop: sizes.SPACING_XS },
});

function wrap(value: number, count: number) {
  'worklet';
  return ((value % count) + count) % count;
}

/** Cards in a ring, which turns by itself until the user touches it. */
export function CardsSwiper({ children, style }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) {
  const cards = Children.toArray(children);
  // Counts on past the last card, so that the ring always turns the short way.
  const [page, setPage] = useState(0);
  const [isPlaying, setIsPlaying] = useState(true);
  const [isDragged, setIsDragged] = useState(false);
  const [stride, setStride] = useState(0);
  const position = useSharedValue(0);
  const touchedAt = useRef(0);
  const index = wrap(page, cards.length);

  useEffect(() => {
    if (!isDragged) position.set(withTiming(page));
  }, [position, page, isDragged]);

  useEffect(() => {
    if (!isPlaying) return;
    const timer = setInterval(() => setPage((now) => now + 1), TURN_AFTER);
    return () => clearInterval(timer);
  }, [isPlaying]);

  const wayOf = ({ nativeEvent }: GestureResponderEvent) => inPoints(nativeEvent.pageX - touchedAt.current);

  function noteTouch({ nativeEvent }: GestureResponderEvent) {
    touchedAt.current = nativeEvent.pageX;
    setIsPlaying(false);
    return false; // a tap is the card's
  }

  function letGo(event: GestureResponderEvent) {
    const way = wayOf(event);
    if (Math.abs(way) > SWIPE) setPage(page - Math.sign(way));
    setIsDragged(false);
  }

  return (
    <View style={[styles.frame, style]} onFocus={() => setIsPlaying(false)}>
      <View
        style={styles.box}
        onLayout={({ nativeEvent }) => setStride(nativeEvent.layout.width + GAP)}
        onStartShouldSetResponderCapture={noteTouch}
        onMoveShouldSetResponderCapture={(event) => Math.abs(wayOf(event)) > GRIP}
        onResponderGrant={() => {
          setIsDragged(true);
          return true; // on Android this keeps the page from scrolling meanwhile
        }}
        onResponderMove={(event) => position.set(page - wayOf(event) / stride)}
        onResponderRelease={letGo}
        onResponderTerminate={() => setIsDragged(false)}
        onResponderTerminationRequest={() => false}
      >
        {cards.map((card, place) => (
          <Page
            key={place}
            {...{ place, position, stride }}
            count={cards.length}
            isInReach={place === index && !isDragged}
          >
            {(stride > 0 || place === 0) && card}
          </Page>
        ))}
      </View>
      {pagination(index, cards.length)}
    </View>
  );
}

type PageProps = PropsWithChildren<{
  place: number;
  count: number;
  position: SharedValue<number>;
  stride: number;
  isInReach: boolean;
}>;

function Page({ place, count, position, stride, isInReach, children }: PageProps) {
  const moved = useAnimatedStyle(() => ({
    transform: [{ translateX: (wrap(place - position.value + 1, count) - 1) * stride }],
  }));
  return (
    <Animated.View {...focus.inert(!isInReach)} style={[StyleSheet.absoluteFill, moved]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', minHeight: 310, maxHeight: 310 },
  box: { flex: 1, userSelect: 'none', overflow: 'hidden', borderRadius: sizes.RADIUS_L },
});
