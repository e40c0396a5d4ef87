import * as SplashScreen from 'expo-splash-screen';
import { Platform } from 'react-native';
import type { Splash } from './types';

export type * from './types';

let begin = Infinity;

export const splash: Splash = {
  hold() {
    begin = Date.now();
    void SplashScreen.preventAutoHideAsync();
    // Android fades it without being told, and may not be told: see `withLeavingSplash`.
    if (Platform.OS === 'ios') SplashScreen.setOptions({ fade: true });
  },
  // A phone gets what was just drawn after the present task. iOS would fade to what it has until then.
  hide: () => void requestAnimationFrame(SplashScreen.hide),
  age: () => Math.max(Date.now() - begin, 0),
};
