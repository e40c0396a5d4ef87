import { Children, useImperativeHandle, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { usePrefersReducedMotion } from '../motion';
import type { SnapScrollProps } from './types';

export type * from './types';

/** Pages side by side, which come to rest with one in the middle. */
export function SnapScroll({ ref, pageWidth, inset = 0, onMove, children }: SnapScrollProps) {
  const row = useRef<ScrollView>(null);
  const isStill = usePrefersReducedMotion();
  useImperativeHandle(ref, () => ({
    showPage: (index, isAnimated = true) =>
      row.current?.scrollTo({ x: index * pageWidth, animated: isAnimated && !isStill }),
  }));

  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      snapToInterval={pageWidth}
      disableIntervalMomentum={inset === 0}
      decelerationRate="fast"
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => onMove?.(nativeEvent.contentOffset.x / pageWidth)}
      contentContainerStyle={{ paddingHorizontal: inset }}
    >
      {Children.map(children, (page) => (
        <View style={{ width: pageWidth }}>{page}</View>
      ))}
    </ScrollView>
  );
}

/** A phone's rows follow whatever points at them. */
export const letMouseDragRows = () => () => {};
