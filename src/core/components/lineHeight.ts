import { Platform } from 'react-native';

/**
 * An iPhone leaves out a text's last line if a rounding has taken anything of its room, be it a hair. Lines that need a
 * hair less than whole points get the same room, and fit.
 */
const HAIR = Platform.OS === 'ios' ? 0.01 : 0;

export const lineHeight = (fontSize = 0, factor = 1): number => fontSize * factor - HAIR;
