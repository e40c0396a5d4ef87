import { NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';

/** Gives the key of the caller's screen for `replaceScreen`, or nothing once a link has turned that to something else. */
export function useOwnScreen() {
  const { key = '' } = use(NavigationRouteContext) ?? {};
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);
  return () => (isOpen.current ? key : '');
}
