import type { SIGN_UP_SERVICE } from '../constants';
import type { User } from './User';

type AppData = Record<string, unknown>;

export type LoginData = { username: string; password: string; lang: string; app_data: AppData };

export type Registration = {
  email: string;
  password: string;
  fullname: string;
  first_name: string;
  last_name: string;
  lang: string;
  referral_code?: string;
  app_data: AppData;
  preferences: { enable_push: boolean; enable_email: boolean };
};

export type PasswordCode = { email: string; code: string; app_data: AppData };

/** The user's record, and the access token from the answer's header. */
export type SignedInUser = Partial<User> & { accessToken?: string };

/** What Google or Facebook gave for the user. */
export type SocialToken = { accessToken: string; [field: string]: unknown };

export type AppleCredential = {
  user: string;
  email?: string | null;
  fullName?: { givenName?: string | null; familyName?: string | null } | null;
  identityToken?: string | null;
};

export type SignUpService = (typeof SIGN_UP_SERVICE)[keyof typeof SIGN_UP_SERVICE];

/** A social sign-in found no account for its address. */
export type UnknownSocialUser = {
  email: string;
  service: SignUpService;
  token?: SocialToken;
  appleAuthRequestResponse?: AppleCredential;
};

export type ProfileChange = {
  /** As "MM-DD-YYYY". */
  date_of_birth?: string;
  age_restriction_value_token?: string;
  fullname?: string;
  first_name?: string;
  last_name?: string;
  gender?: string;
};

/** What the phone tells of itself, and the country that the user has chosen on it. */
export type AppDataChange = { app_data: { country: string } };

export type PreferencesChange = Partial<User['preferences']> & {
  pushNotificationsToken?: string | null;
  recycling_habit?: string;
};

export type SavedPreferences = User['preferences'] & { pushNotificationsToken?: string | null };

/** The picture as the photo library gives it. */
export type PickedPicture = { uri: string; fileName?: string | null; mimeType?: string };

export type RecycleHistoryEntry = { amountTimes: number; [field: string]: unknown };

export type UserInformation = {
  trophies: unknown[];
  recycleHistory: RecycleHistoryEntry[];
  challengePreferences: unknown[];
  permission_flags: string[];
};

export type GiftReward = { cash?: number; points?: number };
export type GiftError = { text?: string; title?: string; errorCode?: string };
