import { inPoints } from '../windowSize';

/** A mouse that moves less is clicking. In points. */
const LEAST_DRAG = 6;

const scrollsAcross = (element: Element) =>
  element.scrollWidth > element.clientWidth && ['auto', 'scroll'].includes(getComputedStyle(element).overflowX);

/** The row that a press of the mouse takes hold of: the innermost that has more than it shows. */
export function rowUnder({ pointerType, button, target }: PointerEvent) {
  let element = target as HTMLElement | null;
  if (pointerType !== 'mouse' || button !== 0 || element?.matches('input, textarea')) return null;
  while (element && !scrollsAcross(element)) element = element.parentElement;
  return element;
}

/** For Safari, whose clicks go to a button also when a row has captured the pointer. */
function swallowClick() {
  const drag = new AbortController();
  addEventListener('click', (click) => click.stopPropagation(), { capture: true, signal: drag.signal });
  setTimeout(() => drag.abort()); // the click comes at once, or not at all
}

type Listeners = { onStart?: () => void; onEnd?: (distance: number) => void };

/** Lets the row follow the mouse from this press on. A press that stays a click tells nothing. */
export function dragAcross(row: HTMLElement, press: PointerEvent, { onStart, onEnd }: Listeners = {}) {
  const start = row.scrollLeft;
  const drag = new AbortController();
  let distance: number | undefined;

  function follow({ clientX, clientY }: MouseEvent) {
    const across = inPoints(press.clientX - clientX);
    if (distance === undefined) {
      if (Math.abs(across) < LEAST_DRAG) return;
      // Drawn up or down, it is meant for a list on the page.
      if (Math.abs(inPoints(press.clientY - clientY)) > Math.abs(across)) return drag.abort();
      // The click at the drag's end then reaches no button.
      row.setPointerCapture(press.pointerId);
      onStart?.();
    }
    distance = across;
    getSelection()?.removeAllRanges();
    row.scrollLeft = start + distance;
  }

  function release() {
    drag.abort();
    if (distance === undefined) return;
    swallowClick();
    onEnd?.(distance);
  }

  addEventListener('pointermove', follow, drag);
  addEventListener('dragstart', (event) => event.preventDefault(), drag);
  addEventListener('pointerup', release, drag);
  addEventListener('pointercancel', release, drag);
}
