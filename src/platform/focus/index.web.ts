import { elementOf } from '../shared/elementOf';
import type { Focus } from './types';

/** In a frame the app leaves the focus to whoever works on the page around it. */
const isUserElsewhere = () => self !== top && !document.hasFocus();

export const focus: Focus = {
  inert: (isInert, isLeaving = false) => ({ inert: isInert || isLeaving }),
  moveInto(view) {
    const element = elementOf(view);
    if (!element || element.contains(document.activeElement) || isUserElsewhere()) return;
    // Scrolling to a view that is still sliding in would move the whole page.
    element.focus({ preventScroll: true });
  },
  startTyping: (box) => focus.moveInto(box),
  holdCursor(box) {
    const field = elementOf(box) as HTMLInputElement | undefined;
    const typed = field?.value ?? '';
    const cursor = field?.selectionStart ?? typed.length; // an e-mail field keeps its cursor to itself
    return () => {
      if (!field || field.value === typed || cursor === typed.length || field !== document.activeElement) return;
      const isKeptBefore = field.value.startsWith(typed.slice(0, cursor));
      const place = isKeptBefore ? cursor : Math.max(field.value.length - typed.length + cursor, 0);
      field.setSelectionRange(place, place);
    };
  },
  isLost: () => Boolean(globalThis.document?.activeElement?.matches('body, [inert], [inert] *')),
};

/** How far a mouse may stray within one press. */
const STRAY = 8;

/** So far down it has begun to drag the sheet that it is in. */
const SHEET_DRAG = 15;

let pressed: { control: Element; top: number; x: number; y: number } | undefined;

function notePress({ target, clientX: x, clientY: y }: MouseEvent) {
  const control = (target as Element).closest('[data-touchable]');
  pressed = control ? { control, top: control.getBoundingClientRect().top, x, y } : undefined;
}

/**
 * A press takes the focus from a field, and the error that then shows there moves the pressed control from under the
 * mouse. It gets its click all the same. One by which a sheet has been dragged gets none.
 */
function keepPress(click: MouseEvent) {
  if (!pressed || !click.detail) return;
  const { control, top, x, y } = pressed;
  pressed = undefined;
  const isDrag = click.clientY - y > SHEET_DRAG && control.closest('[data-sheet]');
  if (isDrag) return click.stopPropagation();
  const isStill = Math.hypot(click.clientX - x, click.clientY - y) < STRAY;
  const hasMoved = control.getBoundingClientRect().top !== top;
  if (!isStill || !hasMoved || control.contains(click.target as Node)) return;
  click.stopPropagation();
  control.dispatchEvent(new PointerEvent('click', click)); // with its place, count and kind, which tell a double tap
}

globalThis.document?.addEventListener('mousedown', notePress, true);
globalThis.document?.addEventListener('click', keepPress, true);
