import { useEffect, useEffectEvent, useRef, useState, type CSSProperties } from 'react';
import { ActivityIndicator, View } from 'react-native';
import type { RefreshControlProps } from './types';
import { watchPulls } from './watchPulls';

export type * from './types';

const DISC = 40;
/** How far the disc has come down when a pull is long enough, and while it spins. It moves half as fast as the pull. */
const REST = 56;

/** A disc that a finger or a mouse draws down over the list. */
export function RefreshControl({ refreshing, onRefresh, color, style, children }: RefreshControlProps) {
  const frame = useRef<View>(null);
  const [drawn, setDrawn] = useState(0);

  const onEnd = useEffectEvent((distance: number) => {
    setDrawn(0);
    if (distance / 2 >= REST && !refreshing) onRefresh?.();
  });
  useEffect(() => {
    const element: unknown = frame.current;
    if (typeof HTMLElement === 'undefined' || !(element instanceof HTMLElement)) return;
    return watchPulls(element, { onMove: (distance) => setDrawn(Math.min(distance / 2, 1.5 * REST)), onEnd });
  }, []);

  const down = refreshing ? REST : drawn;
  const moved = {
    opacity: Math.min(1, down / REST),
    transform: `translateY(${down}px) rotate(${4 * down}deg)`,
    transition: drawn ? 'none' : 'transform 200ms, opacity 200ms',
  };
  return (
    <View ref={frame} style={style}>
      {children}
      <div aria-hidden style={{ ...disc, ...moved }}>
        <ActivityIndicator color={color} animating={refreshing} hidesWhenStopped={false} />
      </div>
    </View>
  );
}

const disc: CSSProperties = {
  position: 'absolute',
  top: -DISC,
  alignSelf: 'center',
  display: 'grid',
  placeItems: 'center',
  width: DISC,
  height: DISC,
  borderRadius: '50%',
  background: 'white',
  boxShadow: '0 1px 4px #0004',
  pointerEvents: 'none',
};
