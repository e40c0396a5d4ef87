import { Children, useImperativeHandle, useRef, type CSSProperties, type PointerEvent } from 'react';
import type { SnapScrollProps } from './types';

export type * from './types';

/** A mouse that moves less is clicking; one that has come the longer way turns the page. In points. */
const LEAST_DRAG = 6;
const TURNING_DRAG = 40;

/** Pages side by side, which come to rest with one in the middle. A mouse drags them as a finger does. */
export function SnapScroll({ ref, pageWidth, inset = 0, onMove, accessibilityLabel, children }: SnapScrollProps) {
  const row = useRef<HTMLDivElement>(null);
  const showPage = (index: number, isAnimated = true) =>
    row.current?.scrollTo({ left: index * pageWidth, behavior: isAnimated ? 'smooth' : 'instant' });
  useImperativeHandle(ref, () => ({ showPage }));

  function grab({
    pointerType,
    pointerId,
    button,
    clientX,
    clientY,
    currentTarget: element,
  }: PointerEvent<HTMLElement>) {
    if (pointerType !== 'mouse' || button !== 0) return;
    const start = element.scrollLeft;
    const drag = new AbortController();
    let way = 0;

    function follow(event: MouseEvent) {
      if (!way && Math.abs(clientX - event.clientX) < LEAST_DRAG) return;
      // Drawn up or down, it is meant for a list on the page.
      if (!way && Math.abs(clientY - event.clientY) > Math.abs(clientX - event.clientX)) return drag.abort();
      way = clientX - event.clientX;
      // The click at the drag's end then reaches no button.
      element.setPointerCapture(pointerId);
      element.style.scrollSnapType = 'none';
      element.scrollLeft = start + way;
    }

    function release() {
      drag.abort();
      if (!way) return;
      const turned = Math.abs(way) < TURNING_DRAG ? 0 : Math.sign(way) * Math.ceil(Math.abs(way) / pageWidth);
      element.addEventListener('scrollend', () => (element.style.scrollSnapType = SNAP), { once: true });
      showPage(Math.round(start / pageWidth) + turned);
    }

    addEventListener('pointermove', follow, drag);
    addEventListener('pointerup', release, drag);
    addEventListener('pointercancel', release, drag);
  }

  return (
    <div
      ref={row}
      role="group"
      aria-label={accessibilityLabel}
      tabIndex={0}
      onPointerDown={grab}
      onDragStart={(event) => event.preventDefault()}
      onScroll={({ currentTarget }) => onMove?.(currentTarget.scrollLeft / pageWidth)}
      style={{ ...styles.row, paddingInline: inset }}
    >
      {Children.map(children, (page) => (
        <div style={{ ...styles.page, width: pageWidth }}>{page}</div>
      ))}
    </div>
  );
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
    pointerEvents: 'auto',
  },
  page: { display: 'flex', flexDirection: 'column', flexShrink: 0, scrollSnapAlign: 'center' },
} satisfies Record<string, CSSProperties>;
