import * as SplashScreen from 'expo-splash-screen';
import type { Splash } from './splash.types';

export type * from './splash.types';

void SplashScreen.preventAutoHideAsync();
SplashScreen.setOptions({ fade: true });

export const splash: Splash = { hide: SplashScreen.hide };
