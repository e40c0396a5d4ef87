import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';

/**
 * Whether the caller's screen has left the front while this showed, as for a link, and is not back yet. What lies over
 * all screens has none of its own, and is never left behind.
 */
export function useIsLeftBehind(isVisible: boolean) {
  const navigation = use(NavigationContext);
  const [isLeft, setIsLeft] = useState(false);
  if (isLeft && !isVisible) setIsLeft(false);

  useEffect(() => {
    if (!isVisible || !navigation) return;
    const stops = [
      navigation.addListener('blur', () => setIsLeft(true)),
      navigation.addListener('focus', () => setIsLeft(false)),
    ];
    return () => stops.forEach((stop) => stop());
  }, [isVisible, navigation]);

  return isLeft;
}
