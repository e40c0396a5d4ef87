import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState, type RefObject } from 'react';
import type { View } from 'react-native';
import { measureInWindow, useWindowSize } from '#/platform/windowSize';
import { getBottomTabbarHeight } from '#/services/deviceInfo';

/** So soon after a view has come nobody aims at anything in it, in milliseconds. */
const ARRIVAL = 500;

/**
 * Follows a value while a view that it would push away has only just come, or is out of sight. Else the change waits for
 * the next visit.
 */
export function useDeferredWhileSeen<Value>(value: Value, pushed: RefObject<View | null> | undefined): Value {
  const [shown, setShown] = useState(value);
  const isInFront = useIsFocused();
  const height = useWindowSize().height - getBottomTabbarHeight(); // nothing is seen behind the tabs
  if (!isInFront && shown !== value) setShown(value);

  const cameAt = useRef(0);
  useEffect(() => void (cameAt.current = Date.now()), []);
  useEffect(() => {
    if (!isInFront) return;
    const isNew = Date.now() - cameAt.current < ARRIVAL;
    measureInWindow(pushed?.current, (_x, y) => (isNew || y >= height) && setShown(value));
  }, [value, pushed, isInFront, height]);

  return pushed ? shown : value;
}
