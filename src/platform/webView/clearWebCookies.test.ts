import { TurboModuleRegistry, type TurboModule } from 'react-native';
import { clearWebCookies } from './clearWebCookies.native';

test('an iPhone forgets the cookies of the requests, too', () => {
  const clearCookies = jest.fn();
  jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue({ clearCookies } as TurboModule);
  clearWebCookies();
  expect(clearCookies).toHaveBeenCalledTimes(1);
});
