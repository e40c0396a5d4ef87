import { recordedCrashReporter } from '#/platform/crashReporter';
import { keychain } from '#/platform/keychain';
import { deviceStore } from '#/platform/keyValueStore';
import { getAccessToken, saveToken } from './tokenStore';

const record = (accessToken: string) => JSON.stringify({ accessToken });

test('the token is read from the key-value store when the keychain has none, and refuses to take one', async () => {
  deviceStore.set('Ermoloven/authorizationToken', record('stored'));
  const failure = new Error('locked');
  jest.spyOn(keychain, 'write').mockRejectedValueOnce(failure).mockRejectedValueOnce(failure);
  await saveToken(record('new'));
  await saveToken(record('new'));
  expect(recordedCrashReporter).toEqual([['notify', failure, undefined]]);
  expect(await getAccessToken()).toBe('stored');
  await saveToken(record('new'));
  expect(await getAccessToken()).toBe('new');
});
