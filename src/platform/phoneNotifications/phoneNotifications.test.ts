import { addNotificationReceivedListener, scheduleNotificationAsync } from 'expo-notifications';
import { Platform } from 'react-native';
import { phoneNotifications } from './index.native';

jest.mock('expo-task-manager');
jest.mock('expo-notifications', () => ({
  registerTaskAsync: async () => undefined,
  setNotificationHandler: jest.fn(),
  scheduleNotificationAsync: jest.fn(async () => ''),
  addNotificationReceivedListener: jest.fn(),
}));

const notification = { title: 'Two missions are waiting', body: 'Have a look' };
const data = { uri: 'gettobrin://missions', kind: 'news' };

test.each([
  ['android', [{ ...notification, data: { ...data, ab_uri: data.uri } }]],
  ['ios', []],
] as const)('on %s the app itself shows a message only where the system doesn’t', (os, shown) => {
  jest.mocked(scheduleNotificationAsync).mockClear();
  jest.replaceProperty(Platform, 'OS', os);
  phoneNotifications.showMessage({ notification, data });
  phoneNotifications.showMessage({ data });
  expect(jest.mocked(scheduleNotificationAsync).mock.calls.map(([{ content }]) => content)).toEqual(shown);
});

test('what the app itself shows is no new arrival', () => {
  const hear = jest.fn();
  phoneNotifications.onReceivedForeground(hear);
  const [arrive] = jest.mocked(addNotificationReceivedListener).mock.calls[0]!;
  const arriving = (trigger: object | null) =>
    arrive({ date: 0, request: { identifier: '', content: { data }, trigger } } as never);
  arriving(null);
  arriving({ type: 'push', payload: { ab_uri: data.uri } });
  expect(hear.mock.calls).toEqual([[{ payload: { ...data, ab_uri: data.uri } }]]);
});
