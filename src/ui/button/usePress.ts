import { useRef } from 'react';
import type { GestureResponderEvent, NativeTouchEvent } from 'react-native';

/** The longest way from one tap to its double, in milliseconds. */
const DOUBLE_TAP = 400;
/** How far apart the two land, in points. */
const SPOT = 24;

type Control = object;

/** A browser counts the taps itself. */
type PressFacts = NativeTouchEvent & { detail: number };

type Last = { at: number; x: number; y: number; on?: Control; label?: string };

let last: Last = { at: -Infinity, x: 0, y: 0 };

/**
 * The second half of a double tap isn't meant for what the first half has put in the pressed control's place. A control
 * that says something else by now is another one: who adds doesn't want to remove.
 */
function isMeant(event: Partial<GestureResponderEvent> | undefined, on: Control, label?: string) {
  // A map's marker doesn't say where it is. A keyboard and a screen reader name the control itself.
  const { pageX: x = NaN, pageY: y = NaN, detail: taps }: Partial<PressFacts> = event?.nativeEvent ?? {};
  const pause = Date.now() - last.at; // negative when the phone's clock has been set back
  const isQuick = taps === undefined ? pause >= 0 && pause <= DOUBLE_TAP : taps > 1;
  const isElsewhere = Math.hypot(x - last.x, y - last.y) > SPOT;
  const isAnother = last.on !== on || last.label !== label;
  const isSecondHalf = !isNaN(x) && isAnother && isQuick && !isElsewhere;
  if (!isSecondHalf) last = { at: Date.now(), x, y, on, label };
  return !isSecondHalf;
}

/** One press is one press: a control takes none while its handler runs. */
export function usePress<Event extends Partial<GestureResponderEvent>>(
  onPress: ((event: Event) => unknown) | null | undefined,
  label?: string,
) {
  const isRunning = useRef(false);
  return (event: Event) => {
    if (isRunning.current || !isMeant(event, isRunning, label)) return undefined;
    const done = onPress?.(event);
    if (done instanceof Promise) {
      isRunning.current = true;
      const free = () => void (isRunning.current = false);
      done.then(free, free);
    }
    return done;
  };
}
