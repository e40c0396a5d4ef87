import { keychain } from '#/platform/keychain';
import { deviceStore } from '#/platform/keyValueStore';
import { getAccessToken, saveToken } from './tokenStore';

const OLD_PLACE = 'Ermoloven/authorizationToken';
const record = (accessToken: string) => JSON.stringify({ accessToken });

test('the token of an older version moves into the keychain, if that takes it', async () => {
  deviceStore.set(OLD_PLACE, record('old'));
  jest.spyOn(keychain, 'write').mockRejectedValueOnce(new Error('locked'));
  await saveToken(record('old'));
  expect(await getAccessToken()).toBe('old');
  await saveToken(record('old'));
  expect(deviceStore.get(OLD_PLACE)).toBeUndefined();
  expect(await getAccessToken()).toBe('old');
});
