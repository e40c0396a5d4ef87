import { getGenericPassword } from 'react-native-keychain';
import { keychain } from './index.native';

jest.mock('react-native-keychain', () => ({ ACCESSIBLE: {}, getGenericPassword: jest.fn() }));

test('an entry that can’t be decrypted at first isn’t a locked one', async () => {
  const entry = { username: 'account', password: 'password' };
  const failure = new Error('Decryption failed: Authentication tag verification failed.');
  jest.mocked(getGenericPassword).mockResolvedValue(entry as never).mockRejectedValueOnce(failure);
  expect(await keychain.read('service')).toEqual({ account: 'account', password: 'password' });
  jest.mocked(getGenericPassword).mockRejectedValue(failure);
  expect(await keychain.read('service')).toBeNull();
});
