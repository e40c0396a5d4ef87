import { Vibration } from 'react-native';

/** Vibrates once; iOS decides itself how long. */
export const vibrate = (milliseconds: number) => Vibration.vibrate(milliseconds);
