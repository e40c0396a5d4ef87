import { Platform } from 'react-native';

const isIOS = Platform.OS === 'ios';

/** Of the navigation's headers, without the system's bar. A screen that draws its own keeps the arrow in its place. */
export const HEADER_HEIGHT = isIOS ? 44 : 64;

export const ARROW_SIZE = isIOS ? 34 : 24;

/** From the system's bar to the arrow, for a screen that has the arrow alone. */
export const ARROW_TOP = (HEADER_HEIGHT - ARROW_SIZE) / 2;
