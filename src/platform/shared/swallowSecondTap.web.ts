import { isDoubleTap, tapOf } from './doubleTap';

/** The second half of a double tap isn't meant for what the first has brought or uncovered just now. */
export function swallowSecondTap(within: EventTarget, options?: { once: boolean }) {
  let last = tapOf(window.event as PointerEvent | undefined);
  const swallow = (click: Event) => {
    const tap = tapOf(click as PointerEvent);
    if (isDoubleTap(tap, last)) click.stopPropagation();
    last = tap;
  };
  within.addEventListener('click', swallow, { ...options, capture: true });
}
