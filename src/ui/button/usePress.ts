import { useEffect, useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { isDoubleTap, tapOf, type Tap } from '#/platform/shared/doubleTap';

/** How long a screen takes to slide in, and a slow hand to stop, in milliseconds. */
const UNSEEN = 800;

type Control = {
  isRunning: boolean;
  /** When it has come. */
  since: number;
};

let last: Tap & { on?: Control; label?: string; isRefused?: boolean } = { at: -Infinity, x: 0, y: 0 };
export const lastPressAt = () => last.at;

/**
 * A second press at the same place isn't meant for what the first one has brought there, be it at once or after an
 * answer. A control that says something else by now is another one: who adds doesn't want to remove.
 */
function acceptPress(
  event: Partial<GestureResponderEvent> | undefined,
  on: Control,
  label?: string,
  isIrreversible = false,
) {
  const tap = tapOf(event?.nativeEvent);
  // A browser counts quick clicks as one series, without end. Who goes on after the second half is judged like a finger.
  const isLater = (tap.taps ?? 1) > (last.taps ?? 1) + 1;
  const judged = isLater ? { ...tap, taps: 1, pointerType: undefined } : tap;
  const isAnother = last.on !== on || last.label !== label;
  const coming = { ...last, at: on.since };
  const isUnseen = isDoubleTap(judged, last) || isDoubleTap(judged, coming);
  if ((isAnother || last.isRefused) && isUnseen) return false;
  const isRefused = isAnother && isIrreversible && isDoubleTap(judged, coming, UNSEEN);
  last = { ...tap, on, label, isRefused };
  return !isRefused;
}

type Meaning = { label?: string; isIrreversible?: boolean; isLink?: boolean };

/** One press is one press: a control takes none while its handler runs. */
export function usePress<Event extends Partial<GestureResponderEvent>>(
  onPress: ((event: Event) => unknown) | null | undefined,
  { label, isIrreversible, isLink }: Meaning = {},
) {
  const control = useRef<Control>({ isRunning: false, since: -Infinity });
  useEffect(() => void (control.current.since = Date.now()), []);
  return (event: Event) => {
    const { current } = control;
    // Else a browser would follow a refused link by itself.
    if (current.isRunning || !acceptPress(event, current, label, isIrreversible)) return event?.preventDefault?.();
    if (isLink) last.on = undefined; // or the second half of a double tap would open it again
    const done = onPress?.(event);
    if (done instanceof Promise) {
      current.isRunning = true;
      const free = () => void (current.isRunning = false);
      done.then(free, free);
    }
    return done;
  };
}
