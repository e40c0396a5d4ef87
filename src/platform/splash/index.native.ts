import * as SplashScreen from 'expo-splash-screen';
import type { Splash } from './types';

export type * from './types';

void SplashScreen.preventAutoHideAsync();
SplashScreen.setOptions({ fade: true });

export const splash: Splash = { hide: SplashScreen.hide };
