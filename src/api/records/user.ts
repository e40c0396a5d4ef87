import { dayjs } from '#/core/dates/dayjs';
import type { User, UserPreferences } from '#/core/user/User';
import type { Answer } from '../rest/Api';
import { type ItemAnswer } from './normalizer';
import { clockOffset, toDate, type ServerTime } from './serverTime';

type PreferencesDocument = {
  enable_push?: boolean;
  enable_email?: boolean;
  preferred_station?: string | null;
  hideGetStarted?: boolean | null;
};

type RenamedField =
  | 'emailVerifyInProgress'
  | 'emailVerified'
  | 'phoneVerified'
  | 'dateOfBirth'
  | 'date_of_birth'
  | 'img'
  | 'preferences'
  | 'pushNotificationsToken'
  | 'dateAcceptTermsOfUse'
  | 'dateAcceptPrivacyPolicy'
  | 'appCountry'
  | 'serverDateTimeOffset'
  | 'socialWasRegistered';

type UserDocument = Omit<User, RenamedField> & {
  email_verify_in_progress: boolean;
  email_verified: boolean;
  phone_verified: boolean;
  date_of_birth?: ServerTime;
  img?: User['img'] | null;
  preferences?: PreferencesDocument | null;
  push_notification_token?: string | null;
  app_data?: { date_approve_term_of_user?: string; date_approve_privacy_policy?: string; country?: string } | null;
  registration?: boolean | null;
};

const toPreferences = (preferences: PreferencesDocument): UserPreferences => ({
  enabledPushNotifications: preferences.enable_push || false,
  enabledEmailNotifications: preferences.enable_email || false,
  preferred_station: preferences.preferred_station || null,
  hideGetStarted: preferences.hideGetStarted || null,
});

/** Those of an answer that doesn't tell them. */
export const NO_PREFERENCES = toPreferences({});

/** A birthday is the day that is written, wherever the phone is. */
function toBirthday(date: ServerTime) {
  const day = typeof date === 'number' ? dayjs.utc(date) : dayjs(String(date ?? '').slice(0, 'YYYY-MM-DD'.length));
  return day.isValid() ? day.format('MM-DD-YYYY') : null;
}

function toUser(document: UserDocument, serverDateTimeOffset: number): User {
  const {
    email_verify_in_progress,
    email_verified,
    phone_verified,
    date_of_birth,
    img,
    preferences,
    push_notification_token,
    app_data,
    registration,
    ...rest
  } = document;
  const dateOfBirth = toBirthday(date_of_birth);
  return {
    emailVerifyInProgress: email_verify_in_progress,
    emailVerified: email_verified,
    phoneVerified: phone_verified,
    dateOfBirth,
    date_of_birth: dateOfBirth ? toDate(date_of_birth) : null,
    preferences: preferences ? toPreferences(preferences) : NO_PREFERENCES,
    pushNotificationsToken: push_notification_token,
    img: img ?? { key: '', source: '', error: '', inProgress: false },
    dateAcceptTermsOfUse: app_data?.date_approve_term_of_user,
    dateAcceptPrivacyPolicy: app_data?.date_approve_privacy_policy,
    appCountry: app_data?.country,
    serverDateTimeOffset,
    ...rest,
    ...(registration !== undefined && { socialWasRegistered: registration }),
  };
}

export const normalizeUser = ({ result, serverDateTime, ...envelope }: ItemAnswer<UserDocument>): Answer<User> => ({
  ...envelope,
  result: toUser(result, clockOffset(serverDateTime)),
});
