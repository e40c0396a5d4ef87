import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** The back button's, and the swipe's. */
const BACKWARDS = ['GO_BACK', 'POP'];

/** Lets nobody go back from the screen for a while. `onAttempt` may lead elsewhere. */
export function usePreventBack(isPrevented: boolean, onAttempt?: () => void) {
  const navigation = useNavigation();
  const tell = useEffectEvent(() => onAttempt?.());
  useEffect(() => {
    if (!isPrevented) return undefined;
    return navigation.addListener('beforeRemove', (event) => {
      if (!BACKWARDS.includes(event.data.action.type)) return;
      event.preventDefault();
      tell();
    });
  }, [navigation, isPrevented]);
}
