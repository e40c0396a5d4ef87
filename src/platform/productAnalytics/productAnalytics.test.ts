import { NativeModules } from 'react-native';
import type * as phoneHalf from './index.native';

// What serves where there is no native module.
jest.mock('mixpanel-react-native/javascript/mixpanel-main', () => undefined);

const track = jest.fn();
const initialize = jest.fn(async (..._settings: unknown[]) => undefined);
NativeModules.MixpanelReactNative = { initialize, track };
const { productAnalytics } = jest.requireActual<typeof phoneHalf>('./index.native');

beforeAll(() => productAnalytics.start('token', 'eu.test'));

test('events go to the host of the project', () => {
  expect(initialize.mock.lastCall).toContain('https://eu.test');
});

test('a date and an error in an event cross the bridge as text', () => {
  const fullError = Object.assign(new Error('no camera'), { code: 'ERR_CAMERA' });
  productAnalytics.track('Level up', { achievedAt: new Date(0), fullError });
  expect(track.mock.lastCall?.[2]).toMatchObject({
    achievedAt: '1970-01-01T00:00:00.000Z',
    fullError: { message: 'no camera', code: 'ERR_CAMERA' },
  });
});
