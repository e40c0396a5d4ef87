import { Dimensions, Platform } from 'react-native';

const { width, height } = Dimensions.get('window');

/** The size of the app's window as it was at load; in a browser, of the frame that the app runs in. */
export const windowSize = { width, height };

/** Of the whole screen, with the system's bars; in a browser the frame stands for it. */
export const screenHeight = Platform.OS === 'web' ? height : Dimensions.get('screen').height;
