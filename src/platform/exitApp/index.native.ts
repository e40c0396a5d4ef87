import { BackHandler, Platform } from 'react-native';

/** iOS lets no app leave by itself. */
export const canExit = Platform.OS === 'android';

/** Takes the app from the front. Where that can't be, it stays open. */
export const exitApp = () => BackHandler.exitApp();
