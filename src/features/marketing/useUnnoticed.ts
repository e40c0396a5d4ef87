import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState, type RefObject } from 'react';
import type { View } from 'react-native';
import { measureInWindow, useWindowSize } from '#/platform/windowSize';

/** Follows a value while a view that it would push away is out of sight. Else the change waits for the next visit. */
export function useUnnoticed<Value>(value: Value, pushed: RefObject<View | null> | undefined): Value {
  const [shown, setShown] = useState(value);
  const isInFront = useIsFocused();
  const { height } = useWindowSize();
  if (!isInFront && shown !== value) setShown(value);

  useEffect(() => {
    if (isInFront) measureInWindow(pushed?.current, (_x, y) => y >= height && setShown(value));
  }, [value, pushed, isInFront, height]);

  return pushed ? shown : value;
}
