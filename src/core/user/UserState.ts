import type { GiftError, GiftReward, RecycleHistoryEntry, SignUpService } from './accountRequests';
import type { LoginType } from './loginType';
import type { User } from './User';

/** Which hints the onboarding still shows. */
export type OnboardingShape = { showAppInstructions: boolean; showScanInstructions: boolean };

type AccountState = Pick<
  User,
  | 'id'
  | 'email'
  | 'username'
  | 'fullname'
  | 'gender'
  | 'phone'
  | 'phoneVerified'
  | 'emailVerified'
  | 'emailVerifyInProgress'
  | 'img'
  | 'dateOfBirth'
  | 'preferences'
  | 'serverDateTimeOffset'
> & {
  date_of_birth?: Date | string | null;
  dateAcceptTermsOfUse?: string | null;
  socialWasRegistered: boolean | '' | null;
  password: string;
  onboarding: Partial<OnboardingShape>;

  /** The sign-in that is running. Deleting the account writes its own flag here. */
  inProgress: LoginType | '' | boolean;
  error: unknown;
  errorExtraInfo?: unknown;
  authError: string;
  isAutoLoginSuccess: boolean;
  isNewUser: boolean;
  /** A social sign-in found no account, so the login screen offers to create one. */
  shouldCreateNewAccount: boolean;
  signUpService?: SignUpService;

  recoverPasswordInProgress: boolean;
  recoverPasswordEmail: string | null;
  recoverPasswordError: boolean;

  /** When the last e-mail with a link and a code was sent, in milliseconds. */
  emailVerifyDate: number | null;
  /** The screen that asked for the last e-mail code. */
  emailVerifiedMode?: string | null;
  phoneError: string;
  phoneAlreadyInUse: boolean;
  phoneValidated: boolean;
  /** The pending verification; "success" once a code is known to be on its way. */
  phoneValidateId: string;
  phoneVerifyerror?: unknown;
  /** When a phone code was last asked for, in milliseconds. */
  verificationDate: number | null;
  shouldShowVerifyPhoneNotification?: boolean;

  userTrophies: unknown[];
  recycleHistory: RecycleHistoryEntry[];
  challengePreference: unknown[];
  permission_flags: string[];
  scanCounter: number;
  isNotificationPopupVisibleRecycleReopen: boolean;

  giftPromoCode: string | null;
  giftReward?: GiftReward | null;
  giftError?: GiftError | null;
};

export type UserState = AccountState & Omit<Partial<User>, keyof AccountState>;

export const getInitialState = (overrides?: Partial<UserState>): UserState => ({
  id: 0,
  email: '',
  username: '',
  fullname: '',
  gender: '',
  phone: '',
  password: '',
  dateOfBirth: null,
  img: { key: '', source: '', error: '', inProgress: false },
  onboarding: { showScanInstructions: true },
  preferences: { enabledPushNotifications: false, enabledEmailNotifications: false },
  serverDateTimeOffset: 0,
  dateAcceptTermsOfUse: null,
  inProgress: '',
  error: '',
  authError: '',
  isAutoLoginSuccess: false,
  isNewUser: false,
  socialWasRegistered: false,
  shouldCreateNewAccount: false,
  recoverPasswordInProgress: false,
  recoverPasswordEmail: null,
  recoverPasswordError: false,
  emailVerified: false,
  emailVerifyInProgress: false,
  emailVerifyDate: null,
  emailVerifiedMode: null,
  phoneVerified: false,
  phoneValidated: false,
  phoneAlreadyInUse: false,
  phoneValidateId: '',
  phoneError: '',
  verificationDate: null,
  userTrophies: [],
  recycleHistory: [],
  challengePreference: [],
  permission_flags: [],
  scanCounter: 0,
  isNotificationPopupVisibleRecycleReopen: false,
  giftPromoCode: null,
  ...overrides,
});
