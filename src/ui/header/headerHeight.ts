import { Platform } from 'react-native';

/** Of the navigation's headers, without the system's bar. A screen that draws its own keeps the arrow in its place. */
export const HEADER_HEIGHT = Platform.OS === 'ios' ? 44 : 64;
