import { Children, useEffect, useRef, useState, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePrefersReducedMotion } from '#/platform/motion';
import { SnapScroll, type SnapScrollHandle } from '#/platform/snapScroll';
import { SwiperPagination } from '#/ui/SwiperPagination';
import { windowWidth } from '#/ui/theme/scaling';
import { sizes } from '#/ui/theme/theme';

const TURN_INTERVAL = 3000;
const GAP = sizes.SPACING_XS;
const INSET = sizes.SPACING_BASE - GAP / 2;

/** Turns to the next card by itself, up to the last, until the user reaches for one. */
export function CardCarousel({ children }: PropsWithChildren) {
  const row = useRef<SnapScrollHandle>(null);
  const [width, setWidth] = useState(windowWidth);
  const [position, setPosition] = useState(0);
  const [isHeld, setIsHeld] = useState(false);
  const count = Children.count(children);
  const page = Math.min(position, count - 1);
  const isTurning = !usePrefersReducedMotion() && !isHeld && page < count - 1;

  useEffect(() => {
    if (!isTurning) return;
    const timer = setInterval(() => row.current?.showPage(page + 1), TURN_INTERVAL);
    return () => clearInterval(timer);
  }, [isTurning, page]);

  const hold = () => setIsHeld(true);
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => layout.width && setWidth(layout.width)}
      onTouchStart={hold}
      onPointerDown={hold}
      onFocus={hold}
    >
      <SnapScroll ref={row} pageWidth={width - 2 * INSET} inset={INSET} onMove={(to) => setPosition(Math.round(to))}>
        {Children.map(children, (card) => (
          <View style={styles.page}>{card}</View>
        ))}
      </SnapScroll>
      {count > 1 && SwiperPagination(page, count, undefined, { styleContainer: styles.dots })}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingHorizontal: GAP / 2 },
  dots: { top: 0, marginTop: sizes.SPACING_XXS, backgroundColor: 'transparent' },
});
