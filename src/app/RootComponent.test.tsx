import { render, screen } from '@testing-library/react-native';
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
