import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { isSecondHalf, tapOf, type Tap } from '#/platform/shared/doubleTap';

type Control = object;

let last: Tap & { on?: Control; label?: string } = { at: -Infinity, x: 0, y: 0 };

/**
 * The second half of a double tap isn't meant for what the first half has put in the pressed control's place. A control
 * that says something else by now is another one: who adds doesn't want to remove.
 */
function isMeant(event: Partial<GestureResponderEvent> | undefined, on: Control, label?: string) {
  const tap = tapOf(event?.nativeEvent);
  const isAnother = last.on !== on || last.label !== label;
  if (isAnother && isSecondHalf(tap, last)) return false;
  last = { ...tap, on, label };
  return true;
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
