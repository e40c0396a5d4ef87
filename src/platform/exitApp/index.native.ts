import { BackHandler } from 'react-native';

/** Ends the app. iOS has no way to do that: there it stays open. */
export const exitApp = () => BackHandler.exitApp();
