export type UserImage = {
  key?: string;
  /** The picture's address. Some answers carry it as `url` instead. */
  source?: string;
  url?: string;
  error?: unknown;
  /** Counts the failed uploads, which tells two with the same error apart. */
  failures?: number;
  inProgress?: boolean;
};

/** Kept as the picture's error, though nothing has gone wrong. */
export const PICTURE_CHOICE_CANCELLED = 'User cancelled image picker.';

export type UserPreferences = {
  enabledPushNotifications: boolean;
  enabledEmailNotifications: boolean;
  preferred_station?: string | null;
  hideGetStarted?: boolean | null;
  recycling_habit?: string;
};

/** The signed-in user as the server knows them. Fields in snake case come from its answers unchanged. */
export type User = {
  id: number;
  /** The account that payments go to; told of a profile that was looked up. */
  pk_accounts_id?: number;
  email: string;
  username: string;
  fullname: string;
  first_name?: string | null;
  last_name?: string | null;
  gender: string;
  /** In international form. */
  phone: string;
  phoneVerified: boolean;
  emailVerified: boolean;
  /** A code was sent and awaits confirmation. */
  emailVerifyInProgress: boolean;
  /** As "MM-DD-YYYY". */
  dateOfBirth: string | null;
  date_of_birth: Date | null;
  img: UserImage;
  currency?: string | null;
  /** By which the service pays: the country of the phone that has told it last. */
  appCountry?: string;
  lang?: string;
  created?: string;
  invite_code?: string;
  invite_deep_link?: string;
  preferences: UserPreferences;
  pushNotificationsToken?: string | null;
  dateAcceptTermsOfUse?: string | null;
  dateAcceptPrivacyPolicy?: string | null;
  /** By how many milliseconds the phone's clock was ahead of the server's. */
  serverDateTimeOffset: number;
  /** Present when a social sign-in answered: whether it created the account. */
  socialWasRegistered?: boolean | null;
};
