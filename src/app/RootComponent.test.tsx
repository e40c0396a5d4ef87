import { render, screen, waitFor } from '@testing-library/react-native';
import { snapshotStore } from '#/platform/keyValueStore';
import { splash } from '#/platform/splash';
import { RootComponent } from './RootComponent';

jest.mock('./rootSaga', () => ({ *rootSaga() {} }));
jest.mock('#/platform/safeArea', () => ({ SafeAreaProvider: jest.requireActual('react').Fragment }));
jest.mock('./VyApp', () => ({
  VyApp() {
    throw new TypeError('There is no first screen');
  },
}));

test('a crash before the first screen takes the launch screen away from the fallback', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const hide = jest.spyOn(splash, 'hide');
  render(<RootComponent />);
  expect(await screen.findByText('The app crashed unexpectedly')).toBeOnTheScreen();
  expect(hide).toHaveBeenCalled();
});

test('workflows speak the user’s language before anything is drawn', async () => {
  snapshotStore.set('persist:root', JSON.stringify({ appSettings: JSON.stringify({ locale: 'no' }) }));
  await jest.isolateModulesAsync(async () => {
    await import('./RootComponent');
    const { currentLocale } = await import('#/i18n/messages');
    await waitFor(() => expect(currentLocale()).toBe('no'));
  });
});
