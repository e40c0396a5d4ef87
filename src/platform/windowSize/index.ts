import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');

/** The size of the app's window as it was at load; in a browser, of the frame that the app runs in. */
export const windowSize = { width, height };
