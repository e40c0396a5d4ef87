import { Children, useImperativeHandle, useRef, type CSSProperties, type PointerEvent } from 'react';
import { usePrefersReducedMotion } from '../motion';
import { dragAcross, rowUnder } from './dragAcross.web';
import type { SnapScrollProps } from './types';

export type * from './types';

/** A mouse that has come this far turns the page. In points. */
const TURNING_DRAG = 40;

/** So long after its last move a row stands still, in milliseconds. */
const REST = 150;

/** Safari before 26.2 doesn't tell when a row has come to rest. */
function onceAtRest(row: HTMLElement, act: () => void) {
  if ('onscrollend' in window) return row.addEventListener('scrollend', act, { once: true });
  const moves = new AbortController();
  let rest: number | undefined;
  function wait() {
    clearTimeout(rest);
    rest = window.setTimeout(end, REST);
  }
  function end() {
    moves.abort();
    act();
  }
  row.addEventListener('scroll', wait, moves);
  wait();
}

/** Pages side by side, which come to rest with one in the middle. A mouse drags them as a finger does. */
export function SnapScroll({ ref, pageWidth, inset = 0, onMove, accessibilityLabel, children }: SnapScrollProps) {
  const row = useRef<HTMLDivElement>(null);
  const isStill = usePrefersReducedMotion();
  const showPage = (index: number, isAnimated = true) =>
    row.current?.scrollTo({ left: index * pageWidth, behavior: isAnimated && !isStill ? 'smooth' : 'instant' });
  useImperativeHandle(ref, () => ({ showPage }));

  function grab({ nativeEvent: press, currentTarget: element }: PointerEvent<HTMLElement>) {
    if (rowUnder(press) !== element) return;
    const page = Math.round(element.scrollLeft / pageWidth);
    dragAcross(element, press, {
      onStart: () => (element.style.scrollSnapType = 'none'),
      onEnd(distance) {
        const turned =
          Math.abs(distance) < TURNING_DRAG ? 0 : Math.sign(distance) * Math.ceil(Math.abs(distance) / pageWidth);
        onceAtRest(element, () => (element.style.scrollSnapType = SNAP));
        showPage(page + turned);
      },
    });
  }

  return (
    <div
      ref={row}
      role="group"
      aria-label={accessibilityLabel}
      tabIndex={0}
      onPointerDown={grab}
      onScroll={({ currentTarget }) => onMove?.(currentTarget.scrollLeft / pageWidth)}
      style={{ ...styles.row, paddingInline: inset }}
    >
      {Children.map(children, (page) => (
        <div style={{ ...styles.page, width: pageWidth }}>{page}</div>
      ))}
    </div>
  );
}

/** Lets a mouse drag every other row of the app too. Gives the function that stops it. */
export function letMouseDragRows() {
  function grab(press: globalThis.PointerEvent) {
    const row = rowUnder(press);
    if (row && !row.style.scrollSnapType) dragAcross(row, press);
  }
  globalThis.document?.addEventListener('pointerdown', grab, true);
  return () => globalThis.document?.removeEventListener('pointerdown', grab, true);
}

const SNAP = 'x mandatory';

const styles = {
  row: {
    display: 'flex',
    flex: '1 1 auto',
    minHeight: 0,
    overflow: 'auto hidden',
    overscrollBehaviorX: 'contain',
    scrollSnapType: SNAP,
    scrollbarWidth: 'none',
    userSelect: 'none',
    WebkitUserSelect: 'none',
    pointerEvents: 'auto',
  },
  page: { display: 'flex', flexDirection: 'column', flexShrink: 0, scrollSnapAlign: 'center' },
} satisfies Record<string, CSSProperties>;
