import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** The back button's, and the swipe's. */
const BACKWARDS = ['GO_BACK', 'POP'];

/** Closes the way back from the screen for a while. Whoever tries it is taken `elsewhere`, or stays. */
export function useWayBack(isClosed: boolean, elsewhere?: () => void) {
  const navigation = useNavigation();
  const lead = useEffectEvent(() => elsewhere?.());
  useEffect(() => {
    if (!isClosed) return undefined;
    return navigation.addListener('beforeRemove', (event) => {
      if (!BACKWARDS.includes(event.data.action.type)) return;
      event.preventDefault();
      lead();
    });
  }, [navigation, isClosed]);
}
