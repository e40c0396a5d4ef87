import { Platform } from 'react-native';
import { getGenericPassword, setGenericPassword } from 'react-native-keychain';
import { keychain } from './index.native';

jest.mock('react-native-keychain', () => ({
  ACCESSIBLE: {},
  getGenericPassword: jest.fn(),
  resetGenericPassword: jest.fn(async () => true),
  setGenericPassword: jest.fn(async () => true),
}));

const credentials = { account: 'account', password: 'password' };
const entry = { username: 'account', password: 'password' } as never;

test('an entry that can’t be decrypted at first isn’t a locked one', async () => {
  const failure = new Error('Decryption failed: Authentication tag verification failed.');
  jest.mocked(getGenericPassword).mockRejectedValue(failure);
  expect(await keychain.read('service')).toBeNull();
  jest.mocked(getGenericPassword).mockResolvedValue(entry).mockRejectedValueOnce(failure);
  expect(await keychain.read('service')).toEqual(credentials);
});

test('Android encrypts nothing again that is there, but what was deleted', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  await keychain.write('another', credentials);
  await keychain.write('another', credentials);
  expect(setGenericPassword).toHaveBeenCalledTimes(1);
  await keychain.delete('another');
  await keychain.write('another', credentials);
  expect(setGenericPassword).toHaveBeenCalledTimes(2);
});

test('an entry that is deleted while it is being read is gone', async () => {
  const slowly = () => new Promise<never>((resolve) => setImmediate(resolve, entry));
  jest.mocked(getGenericPassword).mockImplementationOnce(slowly);
  await Promise.all([keychain.read('left'), keychain.delete('left')]);
  jest.mocked(getGenericPassword).mockResolvedValue(false);
  expect(await keychain.read('left')).toBeNull();
});
