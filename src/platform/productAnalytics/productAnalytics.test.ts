import { NativeModules } from 'react-native';
import type * as phoneHalf from './index.native';

// What serves where there is no native module.
jest.mock('mixpanel-react-native/javascript/mixpanel-main', () => undefined);

const track = jest.fn();
NativeModules.MixpanelReactNative = { initialize: async () => undefined, track };
const { productAnalytics } = jest.requireActual<typeof phoneHalf>('./index.native');

test('a date and an error in an event cross the bridge as text', async () => {
  await productAnalytics.start('token');
  const fullError = Object.assign(new Error('no camera'), { code: 'ERR_CAMERA' });
  productAnalytics.track('Level up', { achievedAt: new Date(0), fullError });
  expect(track.mock.lastCall?.[2]).toMatchObject({
    achievedAt: '1970-01-01T00:00:00.000Z',
    fullError: { message: 'no camera', code: 'ERR_CAMERA' },
  });
});
