import { call, put, select } from 'typed-redux-saga';
import { setKeyOwner } from '#/api/lostAnswers/stored';
import { tellCutOff } from '#/api/lostAnswers/outcome/tell';
import { NO_PREFERENCES } from '#/api/records/user';
import { selectAppInfo } from '#/core/appInfo/appInfoSelectors';
import {
  selectAppCountry,
  selectLastSavedUserObject,
  selectSelectedLanguage,
} from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import type { SignedInUser } from '#/core/user/accountRequests';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import type { IdentifiedUser } from '#/services/analytics/providerTypes';
import { BrazeAnalyticService } from '#/services/marketing/BrazeAnalyticService';
import { checkUpdatedTermsAndAppUpdate } from './checkUpdatedTermsAndAppUpdate';
import { updateRememberedUser } from './rememberUser';

/** The name under which analytics counts each way to sign in. */
const REGISTRATION_METHODS = {
  apple: 'apple',
  google: 'google',
  facebook: 'facebook',
  login: 'email_password',
  register: 'email_password',
  autologin: 'email_password',
};

const REGISTRATION_EVENTS = [
  ANALYTICS_EVENTS.AUTH_REGISTRATION_SUCCESSFUL,
  ANALYTICS_EVENTS.AUTH_REGISTRATION_SUCCESSFUL_APPSFLYER,
];
const LOGIN_EVENTS = [ANALYTICS_EVENTS.AUTH_LOGIN_SUCCESSFUL, ANALYTICS_EVENTS.AUTH_LOGIN_SUCCESSFUL_APPSFLYER];

type SignIn = { results: SignedInUser; method?: keyof typeof REGISTRATION_METHODS };

/** What follows every sign-in, whichever way it went. */
export function* onUserSignIn({ results, method = 'login' }: SignIn) {
  yield* call(setKeyOwner, results.id);
  yield* call(tellCutOff);
  yield* call(checkUpdatedTermsAndAppUpdate, yield* select(selectAppInfo()));

  const { accessToken: _secret, ...user } = results;
  const identified: IdentifiedUser = {
    ...user,
    countryCode: yield* select(selectAppCountry()),
    featureFlags: '',
    selectedLanguage: (yield* select(selectSelectedLanguage()))?.value,
  };
  // The call has told all services before it returns. Nobody waits for their answers.
  void AnalyticsService.identifyUser(identified, yield* select(selectLastSavedUserObject()));
  yield* put(AppSettingsActions.setLastSavedUserObject(identified));

  // An older account may have pushes on, though the answer to its sign-in doesn't say so. The next start's profile does.
  const { preferences = NO_PREFERENCES } = user;
  const isNew = method === 'register' || user.socialWasRegistered;
  const isUntold = preferences === NO_PREFERENCES && method !== 'autologin' && !isNew;
  if (!isUntold) BrazeAnalyticService.allowPushes(preferences.enabledPushNotifications);

  for (const event of user.socialWasRegistered ? REGISTRATION_EVENTS : LOGIN_EVENTS) {
    void AnalyticsService.sendEvent(event, { registration_method: REGISTRATION_METHODS[method] });
  }

  // They may have been changed on another phone.
  if (user.email) yield* put(AppSettingsActions.setSavedUserEmail(user.email));
  yield* call(updateRememberedUser, user);
}
