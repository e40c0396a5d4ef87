import * as SplashScreen from 'expo-splash-screen';
import type { Splash } from './types';

export type * from './types';

export const splash: Splash = {
  hold() {
    void SplashScreen.preventAutoHideAsync();
    SplashScreen.setOptions({ fade: true });
  },
  // A phone gets what was just drawn after the present task. iOS would fade to what it has until then.
  hide: () => void requestAnimationFrame(SplashScreen.hide),
};
