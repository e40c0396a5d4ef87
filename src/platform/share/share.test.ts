import { Platform } from 'react-native';
import { simulateAppState } from '../appState/index.web';
import type { Share } from './types';

/** What the package answers once the sheet is gone. Android has no true word for what was shared, or none at all. */
const mockOpen = jest.fn();
jest.mock('react-native-share', () => ({ __esModule: true, default: { open: () => mockOpen() } }));
const { share } = jest.requireActual<{ share: Share }>('./index.native');

test('on Android a sheet that has opened is an answer, whatever becomes of it', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  mockOpen.mockReturnValue(new Promise(() => undefined));
  const shared = share({ message: 'Join me' });
  simulateAppState('background');
  expect(await shared).toEqual({ isShared: true });
  mockOpen.mockRejectedValue(new Error('not_available'));
  await expect(share({ message: 'Join me' })).rejects.toThrow('not_available');
});

test('an iPhone tells what was shared with whom', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  mockOpen.mockResolvedValueOnce({ success: true, message: 'mail' });
  expect(await share({ message: 'Join me' })).toEqual({ isShared: true, activity: 'mail' });
});
