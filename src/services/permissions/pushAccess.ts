import { call } from 'typed-redux-saga';
import { sleep } from '#/core/time/sleep';
import messages, { formatMessage } from '#/i18n/messages';
import { alert } from '#/platform/alert';
import { AuthorizationStatus, cloudMessaging } from '#/platform/cloudMessaging';
import { deviceFacts } from '#/platform/deviceFacts';
import { deviceStore } from '#/platform/keyValueStore';
import { permissions } from '#/platform/permissions';

const { AUTHORIZED, DENIED, NOT_DETERMINED, PROVISIONAL } = AuthorizationStatus;

/** Null without permission, absent when the messaging service could not give one. */
type Token = string | null | undefined;
type WithCallback<Answer> = { callback?: (answer: Answer) => void };

const isAllowed = (status: number) => status === AUTHORIZED || status === PROVISIONAL;

const readStatus = () => cloudMessaging.hasPermission().catch(() => NOT_DETERMINED);

/** The messaging service is reached on a way of its own, and neither a sign-in nor a switch may hang on it. */
const TIMEOUT = 5000;
const inTime = <Answer>(answer: Promise<Answer>) => Promise.race([answer, sleep(TIMEOUT)]).catch(() => undefined);

/** Noted until the token that was given up is gone. Without a network it stays, and the app may end then. */
const LEFT_OVER = 'push/leftOver';

async function deleteToken() {
  try {
    deviceStore.set(LEFT_OVER, 'yes');
  } catch {
    // A full phone: only this run knows of it.
  }
  await cloudMessaging.deleteToken();
  deviceStore.delete(LEFT_OVER);
}

/** Whether it is gone. */
let deletion = Promise.resolve(!deviceStore.get(LEFT_OVER));

const startDeletion = () =>
  (deletion = deleteToken().then(
    () => true,
    () => false,
  ));

export const deletePushToken = () => inTime(startDeletion());

/** Never the last user's. */
async function getFreshToken() {
  if ((await deletion) || (await startDeletion())) return cloudMessaging.getToken();
  return undefined;
}

const fetchToken = async (hasPermission: boolean): Promise<Token> =>
  hasPermission ? (await inTime(getFreshToken())) || undefined : null;

/** Offers the app's page in the phone's settings, and answers whether that has opened. */
export function openSettingsPushNotificationsModal() {
  const { title, description, buttons } = messages.app.pushNotificationsSettings.modal;
  return new Promise<boolean>((resolve) => {
    const open = () =>
      permissions.openSettings().then(
        () => resolve(true),
        () => resolve(false),
      );
    alert(formatMessage(title), formatMessage(description), [
      { text: formatMessage(messages.app.commons.navigation.cancel), style: 'cancel', onPress: () => resolve(false) },
      { text: formatMessage(buttons.openSettings), onPress: open },
    ]);
  });
}

function* obtainPermission() {
  const before = yield* call(readStatus);
  if (isAllowed(before)) return true;
  const answer = yield* call(() => cloudMessaging.requestPermission().catch(() => DENIED));
  if (answer !== DENIED) return isAllowed(answer);
  // Android can't tell before it is asked, and then refuses without a question.
  const hasJustRefused = before === NOT_DETERMINED && deviceFacts.os !== 'android';
  if (!hasJustRefused && !(yield* call(openSettingsPushNotificationsModal))) return false;
  return isAllowed(yield* call(readStatus));
}

/** The phone's push token, if the user has allowed push messages before. It asks nobody. */
export function* requestPushTokenSilent({ callback }: WithCallback<{ hasPermission: boolean; token: Token }> = {}) {
  const hasPermission = isAllowed(yield* call(readStatus));
  const push = { hasPermission, token: yield* call(fetchToken, hasPermission) };
  callback?.(push);
  return push;
}

/** The same, but who was never asked on this iPhone is. Android can't tell, so there the app asks in its own time. */
export function* requestPushTokenOnce() {
  const isNew = deviceFacts.os === 'ios' && (yield* call(readStatus)) === NOT_DETERMINED;
  if (isNew) yield* call(() => cloudMessaging.requestPermission().catch(() => DENIED));
  return yield* requestPushTokenSilent();
}

/** The phone's push token, for which the user is asked if need be. */
export function* getPushNotificationAccess({ callback }: WithCallback<{ success: boolean; token: Token }> = {}) {
  const success = yield* obtainPermission();
  const access = { success, token: yield* call(fetchToken, success) };
  callback?.(access);
  return access;
}
