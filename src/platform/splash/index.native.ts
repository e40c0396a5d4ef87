import * as SplashScreen from 'expo-splash-screen';
import type { Splash } from './types';

export type * from './types';

export const splash: Splash = {
  hold() {
    void SplashScreen.preventAutoHideAsync();
    SplashScreen.setOptions({ fade: true });
  },
  hide: SplashScreen.hide,
};
