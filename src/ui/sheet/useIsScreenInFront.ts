import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';

/**
 * Whether the caller's screen is in front while this shows. It isn't when it has left, as for a link, or when what this
 * tells has come late. What lies over all screens has none of its own, and is never left behind.
 */
export function useIsScreenInFront(isVisible: boolean) {
  const navigation = use(NavigationContext);
  const [state, setState] = useState({ isVisible: false, isLeft: false });
  // The caller acts on it in this very drawing, or what waits would count as open, and then as closed.
  const isLeft = state.isVisible === isVisible ? state.isLeft : isVisible && navigation?.isFocused() === false;
  if (state.isVisible !== isVisible) setState({ isVisible, isLeft });

  useEffect(() => {
    if (!isVisible || !navigation) return;
    const stops = [
      navigation.addListener('blur', () => setState({ isVisible, isLeft: true })),
      navigation.addListener('focus', () => setState({ isVisible, isLeft: false })),
    ];
    return () => stops.forEach((stop) => stop());
  }, [isVisible, navigation]);

  return !isLeft;
}
