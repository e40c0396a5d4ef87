import type * as ReactNative from 'react-native';
import { noteServiceTime } from '#/core/time/serviceClock';

// Animations search all that they use for changing values, the whole toolkit included, unless it looks like a class.
Object.setPrototypeOf(jest.requireActual('react-native'), Object.create(Object.prototype));

// What each phone does in a second of its own happens when a test expects it.
jest.mock('#/core/time/jitter', () => ({ __esModule: true, jitter: () => 0 }));

const { Platform } = jest.requireActual<typeof ReactNative>('react-native');
const { OS } = Platform;

// What another test has left on the phone, the phone itself, and its clock.
beforeEach(() => {
  localStorage.clear();
  Platform.OS = OS;
  noteServiceTime(new Date().toISOString(), Date.now());
});
