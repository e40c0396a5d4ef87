import { getApps } from '@react-native-firebase/app';

/** Firebase's services read their settings from the build; without them there is no app, and they are off. */
export const [firebaseApp] = getApps();
