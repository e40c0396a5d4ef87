import { Platform } from 'react-native';
import { getGenericPassword, resetGenericPassword, setGenericPassword } from 'react-native-keychain';
import { keychain } from './index.native';

jest.mock('react-native-keychain', () => ({
  ACCESSIBLE: {},
  getGenericPassword: jest.fn(),
  resetGenericPassword: jest.fn(),
  setGenericPassword: jest.fn(async () => true),
}));

const credentials = { account: 'account', password: 'password' };

test('an entry that can’t be decrypted at first isn’t a locked one', async () => {
  const failure = new Error('Decryption failed: Authentication tag verification failed.');
  jest.mocked(getGenericPassword).mockRejectedValue(failure);
  expect(await keychain.read('service')).toBeNull();
  const entry = { username: 'account', password: 'password' };
  jest
    .mocked(getGenericPassword)
    .mockResolvedValue(entry as never)
    .mockRejectedValueOnce(failure);
  expect(await keychain.read('service')).toEqual(credentials);
});

test('Android encrypts nothing again that is there', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  await keychain.write('another', credentials);
  await keychain.write('another', credentials);
  expect(setGenericPassword).toHaveBeenCalledTimes(1);
});

test('an entry that is deleted while it is being read is gone', async () => {
  const oneAfterTheOther = () => new Promise<boolean>((resolve) => setImmediate(resolve, true));
  jest.mocked(resetGenericPassword).mockImplementation(oneAfterTheOther);
  jest.mocked(getGenericPassword).mockResolvedValueOnce({ username: 'account', password: 'password' } as never);
  await Promise.all([keychain.read('left'), keychain.delete('left')]);
  jest.mocked(getGenericPassword).mockResolvedValue(false);
  expect(await keychain.read('left')).toBeNull();
});
