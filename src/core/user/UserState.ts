import type { GiftError, GiftReward, RecycleHistoryEntry, SignUpService } from './accountRequests';
import type { LoginType } from './loginType';
import type { User } from './User';

/** Which hints the onboarding still shows. */
export type OnboardingHints = { showAppInstructions: boolean; showScanInstructions: boolean };

const defaults = {
  id: 0,
  email: '',
  username: '',
  fullname: '',
  gender: '',
  phone: '',
  password: '',
  dateOfBirth: null as User['dateOfBirth'],
  img: { key: '', source: '', error: '', inProgress: false } as User['img'],
  onboarding: { showScanInstructions: true } as Partial<OnboardingHints>,
  preferences: { enabledPushNotifications: false, enabledEmailNotifications: false } as User['preferences'],
  serverDateTimeOffset: 0,
  dateAcceptTermsOfUse: null as User['dateAcceptTermsOfUse'],

  /** The sign-in that is running. Deleting the account writes its own flag here. */
  inProgress: '' as LoginType | '' | boolean,
  error: '' as unknown,
  authError: '',
  isAutoLoginSuccess: false,
  isNewUser: false,
  socialWasRegistered: false as boolean | '' | null,
  /** A social sign-in found no account, so the login screen offers to create one. */
  shouldCreateNewAccount: false,
  recoverPasswordInProgress: false,
  recoverPasswordEmail: null as string | null,
  recoverPasswordError: false,
  /** When the last e-mail was sent whose code may still be good, in milliseconds. */
  recoverPasswordDate: null as number | null,

  emailVerified: false,
  emailVerifyInProgress: false,
  /** When the last e-mail with a link and a code was sent, in milliseconds. */
  emailVerifyDate: null as number | null,
  /** The screen that asked for the last e-mail code. */
  emailVerifiedMode: null as string | null | undefined,
  phoneVerified: false,
  phoneValidated: false,
  phoneAlreadyInUse: false,
  /** The pending verification; "success" once a code is known to be on its way. */
  phoneValidateId: '',
  /** To which number the last phone code went, and when, in milliseconds. */
  lastPhoneCode: null as { phone: string; sentAt: number } | null,
  phoneError: '',
  /** When a phone code was last asked for, in milliseconds. */
  verificationDate: null as number | null,

  userTrophies: [] as unknown[],
  recycleHistory: [] as RecycleHistoryEntry[],
  challengePreference: [] as unknown[],
  permission_flags: [] as string[],
  scanCounter: 0,
  isNotificationPopupVisibleRecycleReopen: false,
  giftPromoCode: null as string | null,
};

type AccountState = typeof defaults & {
  date_of_birth?: Date | string | null;
  errorExtraInfo?: unknown;
  signUpService?: SignUpService;
  phoneVerifyerror?: unknown;
  shouldShowVerifyPhoneNotification?: boolean;
  giftReward?: GiftReward | null;
  giftError?: GiftError | null;
};

export type UserState = AccountState & Omit<Partial<User>, keyof AccountState>;

export const getInitialState = (overrides?: Partial<UserState>): UserState => ({ ...defaults, ...overrides });
