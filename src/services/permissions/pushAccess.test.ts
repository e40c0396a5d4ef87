import { runSaga } from 'redux-saga';
import { openAlerts, simulateAlertPress } from '#/platform/alert/index.web';
import { AuthorizationStatus, cloudMessaging, simulatePushAuthorization } from '#/platform/cloudMessaging/index.web';
import { permissions } from '#/platform/permissions';
import { deletePushToken, getPushNotificationAccess, requestPushTokenSilent } from './pushAccess';

const { AUTHORIZED, DENIED, NOT_DETERMINED, PROVISIONAL } = AuthorizationStatus;
const GIVEN = { success: true, token: 'browser-push-token' };
const REFUSED = { success: false, token: null };

const ask = () => runSaga({}, getPushNotificationAccess).toPromise();
const look = () => runSaga({}, requestPushTokenSilent).toPromise();

async function answerAlert(button: string) {
  await new Promise((resolve) => setTimeout(resolve));
  simulateAlertPress(button);
}

afterEach(() => jest.restoreAllMocks());

test.each([
  ['allowed before', PROVISIONAL, DENIED, GIVEN],
  ['accepted', NOT_DETERMINED, AUTHORIZED, GIVEN],
  ['refused at the first question', NOT_DETERMINED, DENIED, REFUSED],
  ['left unanswered', NOT_DETERMINED, NOT_DETERMINED, REFUSED],
])('%s, without the offer of the settings', async (_case, status, answer, access) => {
  simulatePushAuthorization(status, answer);
  expect(await ask()).toEqual(access);
  expect(openAlerts).toEqual([]);
});

test.each([
  ['Cancel', true, REFUSED],
  ['Open Settings', true, GIVEN],
  ['Open Settings', false, REFUSED],
])('refused earlier: "%s", with settings that open: %s', async (button, opens, access) => {
  simulatePushAuthorization(DENIED);
  jest.spyOn(permissions, 'openSettings').mockImplementation(async () => {
    simulatePushAuthorization(AUTHORIZED);
    if (!opens) throw new Error('No settings');
  });
  const answer = ask();
  await answerAlert(button);
  expect(await answer).toEqual(access);
});

test('a token that cannot be fetched leaves the permission standing', async () => {
  simulatePushAuthorization(AUTHORIZED);
  jest.spyOn(cloudMessaging, 'getToken').mockRejectedValue(new Error('No token'));
  expect(await ask()).toStrictEqual({ success: true, token: undefined });
  expect(await look()).toStrictEqual({ hasPermission: true, token: undefined });
});

test('the silent look doesn’t wait long for a service out of reach', async () => {
  simulatePushAuthorization(AUTHORIZED);
  jest.spyOn(cloudMessaging, 'getToken').mockReturnValue(new Promise(() => {}));
  jest.useFakeTimers();
  const answer = look();
  await jest.advanceTimersByTimeAsync(10_000);
  jest.useRealTimers();
  expect(await answer).toStrictEqual({ hasPermission: true, token: undefined });
});

test('the last user’s token that no network could delete goes before another one is given', async () => {
  simulatePushAuthorization(AUTHORIZED);
  const calls: string[] = [];
  jest.spyOn(cloudMessaging, 'getToken').mockImplementation(async () => String(calls.push('get')));
  const deleteToken = jest.spyOn(cloudMessaging, 'deleteToken').mockRejectedValue(new Error('No network'));
  await deletePushToken();
  expect(await look()).toStrictEqual({ hasPermission: true, token: undefined });
  deleteToken.mockImplementation(async () => void calls.push('delete'));
  await look();
  await look();
  expect(calls).toEqual(['delete', 'get', 'get']);
});

test('the silent look asks nobody, and takes an unreadable permission for none', async () => {
  simulatePushAuthorization(NOT_DETERMINED, AUTHORIZED);
  expect(await look()).toEqual({ hasPermission: false, token: null });
  jest.spyOn(cloudMessaging, 'hasPermission').mockRejectedValue(new Error('Unreadable'));
  expect(await look()).toEqual({ hasPermission: false, token: null });
});
