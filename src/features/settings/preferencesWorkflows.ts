import { put, select } from 'typed-redux-saga';
import { updatePreferences } from '#/api/rest/endpoints';
import { request } from '#/api/rest/request';
import { serving } from '#/api/rest/serving';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { outcomesOf } from '#/core/store/requestActions';
import type { PreferencesChange } from '#/core/user/accountRequests';
import type { User } from '#/core/user/User';
import { selectPreferences, selectPreferredStation, selectPushNotificationsToken } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { MixpanelService } from '#/services/analytics/MixpanelService';
import { BrazeAnalyticService } from '#/services/marketing/BrazeAnalyticService';
import {
  deletePushToken,
  getPushNotificationAccess,
  requestPushTokenOnce,
  requestPushTokenSilent,
} from '#/services/permissions/pushAccess';

/** The stored preferences with the change on top. Null is a value; undefined is none. */
function* withStored(change: PreferencesChange) {
  const stored = {
    ...(yield* select(selectPreferences())),
    preferred_station: yield* select(selectPreferredStation()),
    pushNotificationsToken: yield* select(selectPushNotificationsToken()),
  };
  const given: PreferencesChange = Object.fromEntries(
    Object.entries(change).filter(([, value]) => value !== undefined),
  );
  return { ...stored, ...given };
}

/** Fails as a sign-in does. */
export const updatePreferencesSaga = serving(
  UserActions,
  'updatePreferences',
  function* (change) {
    const preferences = yield* withStored(change);
    const { preferred_station, recycling_habit, hideGetStarted } = preferences;
    const { result } = yield* request(updatePreferences, {
      push_notification_token: preferences.pushNotificationsToken || '',
      enable_push: preferences.enabledPushNotifications,
      enable_email: preferences.enabledEmailNotifications,
      preferred_station,
      recycling_habit,
      hideGetStarted,
    });
    void MixpanelService.setUserProperty({
      ...(recycling_habit !== undefined && { recyclingHabit: recycling_habit }),
      stationChoice: preferred_station,
    });
    yield* put(UserActions.updatePreferencesSuccess(preferences));
    return result;
  },
  outcomesOf(UserActions, 'login'),
);

function* obtainPushToken(wantsPush: boolean, wantsEmails: boolean) {
  if (!wantsPush) return { success: true, token: '' };
  const stored = yield* select(selectPreferences());
  const isOnlyAboutEmails = stored?.enabledPushNotifications && stored.enabledEmailNotifications !== wantsEmails;
  if (!isOnlyAboutEmails) return yield* getPushNotificationAccess();
  // The user may have push on another phone, and have refused it on this one.
  const { token } = yield* requestPushTokenSilent();
  return { success: true, token: token ?? undefined };
}

export function* updateNotificationsSaga(action: ReturnType<typeof UserActions.updateNotifications>) {
  const { pushNotificationsEnabled, emailNotificationsEnabled, resolve, reject } = action;
  yield* put(AppSettingsActions.setPushNotificationsModalSeen(true));
  const { success, token } = yield* obtainPushToken(pushNotificationsEnabled, emailNotificationsEnabled);
  if (!success) return reject?.();

  /** Until the service has agreed, push is still on and needs its token. */
  async function finish(answer: unknown) {
    BrazeAnalyticService.allowPushes(pushNotificationsEnabled);
    if (!pushNotificationsEnabled) await deletePushToken();
    resolve?.(answer);
  }

  const change = {
    pushNotificationsToken: token,
    enabledPushNotifications: pushNotificationsEnabled,
    enabledEmailNotifications: emailNotificationsEnabled,
  };
  yield* put(UserActions.updatePreferences(change, (answer) => void finish(answer), reject));
}

type SignIn = { type: string; data?: Partial<User> };

/** A user's pushes go to one phone: the one on which they have signed in or started the app last. */
export function* registerPhoneForPushes({ type, data = {} }: SignIn) {
  if (!data.preferences?.enabledPushNotifications) return;
  const isByHand = type !== UserActions.autoLoginSuccess.type;
  const { token } = yield* isByHand ? requestPushTokenOnce() : requestPushTokenSilent();
  if (!token || token === data.pushNotificationsToken) return;
  // At once, for every change of the user's sends it along.
  yield* put(UserActions.updatePreferencesSuccess(yield* withStored({ pushNotificationsToken: token })));
  try {
    yield* request(updatePreferences, { push_notification_token: token });
  } catch {
    // Nobody has asked for it, so nobody hears of it. The next start sends it again.
  }
}
