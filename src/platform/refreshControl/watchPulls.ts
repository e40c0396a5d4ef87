/** A pointer that has moved less is pressing. In points. */
const LEAST_DRAG = 8;

type Listeners = { onMove: (distance: number) => void; onEnd: (distance: number) => void };

const placeOf = (event: MouseEvent | TouchEvent) => ('touches' in event ? event.touches[0]! : event);

function isScrolled(inner: Element | null, outer: Element): boolean {
  return inner !== null && inner !== outer && (inner.scrollTop > 0 || isScrolled(inner.parentElement, outer));
}

/** The click that ends a drag reaches no button. */
function swallowClick() {
  const swallow = (click: Event) => click.stopPropagation();
  addEventListener('click', swallow, true);
  setTimeout(() => removeEventListener('click', swallow, true));
}

/** Tells how far a finger or a mouse draws down a list that stands at its top. Gives the function that stops it. */
export function watchPulls(frame: HTMLElement, { onMove, onEnd }: Listeners) {
  const watch = new AbortController();

  function grab(press: MouseEvent | TouchEvent) {
    const target = press.target as Element;
    const isTouch = 'touches' in press;
    if (isTouch ? press.touches.length > 1 : press.button !== 0 || target.matches('input, textarea')) return;
    if (isScrolled(target, frame)) return;
    const { clientX: left, clientY: top } = placeOf(press);
    const drag = new AbortController();
    let distance: number | undefined;

    function follow(move: Event) {
      const { clientX, clientY } = placeOf(move as typeof press);
      const [across, down] = [Math.abs(clientX - left), clientY - top];
      if (distance === undefined && Math.hypot(across, down) < LEAST_DRAG) return;
      if (distance === undefined && down <= across) return drag.abort();
      // Or the browser scrolls, selects, or reloads the whole page.
      if (move.cancelable) move.preventDefault();
      getSelection()?.removeAllRanges();
      distance = Math.max(0, down);
      onMove(distance);
    }

    function release({ type }: Event) {
      drag.abort();
      if (distance === undefined) return;
      swallowClick();
      onEnd(type === 'touchcancel' ? 0 : distance);
    }

    // A touch stays with its target, also when the list has taken that out of the page.
    const source: EventTarget = isTouch ? target : window;
    const options = { signal: drag.signal, passive: false };
    source.addEventListener(isTouch ? 'touchmove' : 'mousemove', follow, options);
    source.addEventListener('dragstart', (event) => event.preventDefault(), options);
    for (const end of ['touchend', 'touchcancel', 'mouseup']) source.addEventListener(end, release, options);
  }

  frame.addEventListener('mousedown', grab, { signal: watch.signal });
  frame.addEventListener('touchstart', grab, { signal: watch.signal, passive: true });
  return () => watch.abort();
}
