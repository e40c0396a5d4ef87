import messages, { type TextDescriptor } from '#/i18n/messages';
import { deviceFacts } from '#/platform/deviceFacts';
import { keyMirror } from './data/keyMirror';
import * as navigation from './routes';
import { testID } from './testID';

export { StoreTabIndex } from './routeTabs';

/** All routes by the name of their constant, which links from the server carry. */
export { navigation };

const {
  createStation,
  termsAndPrivacy: { loginType },
} = messages.app;

// Scanner and station statuses
export const SCANNER_STATUSES = {
  IDLE: 'idle',
  BUSY: 'busy',
  SCAN_SUCCESS: 'scanSuccess',
  SCAN_ERROR: 'scanError',
} as const;

export const CONFIRM_SCAN_STATUSES = {
  INTRODUCTION: 'introduction',
  IDLE: 'idle',
  BUSY: 'busy',
  CONFIRM_SCAN_SUCCESS: 'confirmScanSuccess',
  CONFIRM_SCAN_ERROR: 'confirmScanError',
  CONFIRM_SCAN_TIMEOUT: 'confirmScanTimeout',
} as const;

export const STATION_STATUSES = keyMirror('PENDING', 'PENDING_CUSTOMER', 'APPROVED', 'SUCCESS');

// Cashback receipts
export const USER_RECEIPTS_STATUSES = keyMirror(
  'REJECTED',
  'PENDING',
  'PENDING_CUSTOMER',
  'PENDING_CUSTOMER_REJECT_PHOTO',
  'PENDING_CUSTOMER_REJECT_COUPONS',
  'APPROVED',
);

export const RECEIPT_IMAGE_STATUSES = keyMirror('APPROVED', 'REJECTED', 'PENDING', 'PENDING_CUSTOMER');
export const RECEIPT_VOUCHER_STATUSES = keyMirror('APPROVED', 'REJECTED', 'PENDING');
export const RECEIPT_FORM_MODES = { EDIT: 'edit', VIEW: 'view', CREATE: 'create' } as const;

// Gamification
/** As the server spells them. */
export const challengeProgressStatus = {
  underReview: 'UNDER_REVIEW',
  progressPending: 'PROGRESS_PENDING',
  cantComplete: 'CANT_COMPELTE',
  inProgress: 'IN_PROGRESS',
} as const;

export const LOTTERY_HISTORY_STATUS = keyMirror('IN_PROGRESS', 'DRAW_IN_PROGRESS', 'DONE');

/** A manual payout asks the winner for a shipping address. */
export const PAYOUT_HANDLER_TYPES = keyMirror('AUTOMATIC', 'MANUAL');
export const TREASURE_STATUS = { LOCKED: 0, CLAIMED: 1, EXPIRED: 2 } as const;

/** Tab indices of the journey screen. */
export const JOURNEY_TABS = { LEVELS: 0, MISSIONS: 1, CHALLENGES: 2, STREAKS: 3 } as const;

/** Kinds of challenge. */
export const LEVEL_BASED = 'level_based';
export const IMAGE_RECYCLING = 'image_recycling';
export const RECURRING = 'recurring';
export const PACKAGE_CHALLENGE = 'package_challenge';
export const SCAN_RECURRING = 'scan_recurring';

/** The kinds that have a style of their own. */
export const AVAILABLE_TROPHY_TYPES: readonly string[] = [
  LEVEL_BASED,
  'streak',
  'data_sharing',
  IMAGE_RECYCLING,
  RECURRING,
  PACKAGE_CHALLENGE,
  SCAN_RECURRING,
];

/** What the recycle receipts of a gamification message were earned with. */
export const RECYCLE_RECEIPT_TYPE = keyMirror('RECYCLEBAG', 'TREASURES', 'CHALLENGES', 'LEVELS');

/** Actions of the gamification stream's challenge messages. */
export const SCANNER_STREAM_TYPES = keyMirror('ASSIGN', 'UPDATE');

// Screen modes and targets
export const STATION_FORM_MODES = { EDIT: 'edit', CREATE: 'create' } as const;

/** The stack that opened the steps of station creation. */
export const STATION_SCREENS_MODES = { STATIONS: 'stations', SCANNER: 'scanner' } as const;

/** Where station creation was started. */
export const CREATE_STATIONS_MODES = { STATIONS: 'stations', DASHBOARD: 'dashboard' } as const;
export const infoScreensTypes = { APPROVED: 'approve', REJECTED: 'reject' } as const;

/** The flow that opened phone verification, which decides where it leads afterwards. */
export const PHONE_VERIFY_SCREENS_MODES = {
  STACK: 'stack',
  VOUCHERS: 'vouchers',
  REDEEM_MONEY: 'redeem',
  DONATION: 'donation',
  BALANCE: 'balance',
  COUPONS: 'coupons',
  RECEIPTS: 'receipts',
  MONEY_VOUCHER: 'money_vouchers',
  TRANSFER_POINTS: 'transfer_points',
  TRANSFER_MONEY: 'transfer_money',
  SETTINGS: 'settings',
} as const;

/** The flow that opened e-mail verification. */
export const EMAIL_VERIFY_SCREENS_TYPES = keyMirror(
  'BALANCE',
  'SETTINGS',
  'REDEEM_MONEY',
  'MONEY_VOUCHER',
  'TRANSFER_POINTS',
  'TRANSFER_MONEY',
);

/** The route to return to from each flow that verifies an e-mail address. */
export const EMAIL_VERIFY_SCREENS_MODES = {
  BALANCE: navigation.BALANCE,
  SETTINGS: navigation.SETTINGS,
  REDEEM_MONEY: navigation.BANK_ACCOUNTS,
  MONEY_VOUCHER: navigation.MONEY_VOUCHERS,
  TRANSFER_POINTS: navigation.TRANSFER_COINS,
  TRANSFER_MONEY: navigation.TRANSFER_CASH,
} as const satisfies Record<keyof typeof EMAIL_VERIFY_SCREENS_TYPES, string>;

export const VOUCHER_SCREEN_MODES = { VOUCHER: 'voucher', RECEIPT: 'receipt', MONEY_VOUCHER: 'moneyVoucher' } as const;

// Kinds
/** Types of history items. */
export const transactionTypes = {
  VOUCHERS: 'vouchers',
  DONATIONS: 'donations',
  SCANS: 'scans',
  REDEEMS: 'redeems',
  REDEEMS_TRUSTLY: 'redeems_trustly',
  REDEEMS_PAYPAL: 'redeems_paypal',
  MONEY_VOUCHER: 'money_vouchers',
  RECEIPTS: 'receipts',
  TRANSFERS: 'transfers',
  SYSTEM: 'system',
  REFERRAL: 'referral',
  APPROVE_PACKAGE: 'approve_package',
  CHALLENGES: 'trophy_reward',
  GIFT: 'gift_reward',
  DONATION_CAMPAIGN: 'donation_campaign',
  PRE_SCAN: 'pre_scan',
  MISSION: 'mission',
  STREAK: 'streak',
  TREASURE: 'treasure',
  LOTTERY: 'lottery',
} as const;

export const NEWS_TYPES = keyMirror('GENERAL', 'PRODUCT', 'SURVEY', 'VIDEO');
export const SURVEY_QUESTION_TYPES = keyMirror('RADIO', 'INPUT', 'MULTICHECKBOX');
export const CARD_TYPE = { MONEY_VOUCHER: 'money_voucher', PARTNERS: 'partners', DONATIONS: 'donations' } as const;
export const CURRENCY_TYPES = { COINS: 'coins', CASH: 'cash' } as const;
export const TAG_SIZE = { SMALL: 'small', MEDIUM: 'medium' } as const;

export const TAG_TYPE = {
  FEW_LEFT: 'few_left',
  EXPIRE_SOON: 'expire_soon',
  POPULAR: 'popular',
  AVAILABLE_AGAIN: 'available_again',
  POINTS: 'points',
  REDEEMED: 'redeemed',
  SOLD_OUT: 'sold_out',
  IN_REVIEW: 'in_review',
  REJECTED: 'rejected',
  APPROVED: 'approved',
  WARNING: 'warning',
  CASH: 'cash',
  RECYCLING_BAG: 'recycling_bag',
  EXPIRED: 'expired',
  XP: 'xp',
  CO2: 'co2',
  TREASURE: 'treasure',
  TICKETS: 'tickets',
} as const;

export const RECYCLING_GROUPS = keyMirror('HOUSEHOLD', 'PRIVATE');

export const PUBLIC_TRASH_CAN = 'public_trash_can';
export const GLOBAL_TRASH_BIN = 'global_trash_bin';

export const SIGN_UP_SERVICE = { FACEBOOK: 'facebook', GOOGLE: 'google', APPLE: 'apple' } as const;
export const PERMISSION_TYPES = { LOCATION: 'location', CAMERA: 'camera' } as const;
export const PERMISSION_FLAGS = { REMOVE_CAP: 'remove_cap' } as const;

export const ACCESS_LEVEL_TYPES = {
  CAMPAIGN_REFERRAL: 'campaign_referral',
  USER_ID_ENDS_WITH: 'user_id_ends_with',
  USER_ID_GTE: 'user_id_gte',
  USER_ID_LTE: 'user_id_lte',
  USER_ID_EXACT_LIST: 'user_id_exact_list',
  APP_VERSION_GTE: 'app_version_gte',
  APP_VERSION_LTE: 'app_version_lte',
  ACCESS: 'access',
  AGE_GTE: 'age_gte',
  AGE_LTE: 'age_lte',
  AGE_UNDEFINED: 'age_undefined',
} as const;

/** Kinds of links in news and content cards. */
export const linkTypes = { intercom: 'intercom', navigation: 'app_navigation', web: 'external_web' } as const;

/** The same kinds as gamification messages number them. */
export const linkTypesGRPC = { external_web: 0, app_navigation: 1, intercom: 2 } as const;

/** Where a coupon was opened, for analytics. */
export const couponOpenSource = {
  productCard: 'product card',
  rewardsScreen: 'rewards screen',
  myCashbackList: 'my cashback list',
} as const;

export const SHOPPING_CART_ADD_HISTORY_ITEM_STATE = { ADD: 'add', REMOVE: 'remove', CHECK: 'check' } as const;

// Choice lists of the station-creation steps
export const BUILDING_TYPES = [
  { label: createStation.buildingType.villa, value: 'villa' },
  { label: createStation.buildingType.apartment, value: 'apartment_building' },
] as const;

export const BIN_TYPES = [
  { label: createStation.binType.vessel, value: 'multi-compartment_vessel' },
  { label: createStation.binType.optibags, value: 'optibags' },
] as const;

export const BIN_LOCATIONS = [
  { label: createStation.location.insideHouse, value: 'inside_the_house' },
  { label: createStation.location.outsideHouse, value: 'outside_the_house' },
] as const;

export const DISTANCE_FROM_BUILDING = [
  { label: createStation.distance.m25, value: '0-25' },
  { label: createStation.distance.m50, value: '25-50' },
  { label: createStation.distance.m100, value: '50-100' },
  { label: createStation.distance.m100plus, value: '100+' },
] as const;

/** The name of the sign-in method that the user took last. */
export const loginTypesMap: Partial<Record<string, TextDescriptor>> = {
  VY_LOGIN_TYPE_GOOGLE: loginType.VY_LOGIN_TYPE_GOOGLE,
  VY_LOGIN_TYPE_FACEBOOK:
    deviceFacts.os === 'ios' ? loginType.VY_LOGIN_TYPE_PASSWORD : loginType.VY_LOGIN_TYPE_FACEBOOK,
  VY_LOGIN_TYPE_PASSWORD: loginType.VY_LOGIN_TYPE_PASSWORD,
  VY_LOGIN_TYPE_APPLE: loginType.VY_LOGIN_TYPE_APPLE,
};

// Errors
/** Codes that a gRPC caller can handle itself; `HANDLE_ALL_MANUALLY` stands for every code. */
export const GRPC_ERROR_CODES = {
  HANDLE_ALL_MANUALLY: -1,
  SUCCESS: 0,
  NOT_FOUND: 5,
  INVALID_TOKEN: 16,
  PRODUCT_MISSING_IN_BO: 'PRODUCT_MISSING_IN_BO',
  MULTI_SCAN_NOT_SAME_PRODUCT: 'multi_scan_not_the_same_product',
} as const;

export const GRPC_ERROR_MESSAGES = { MULTIPLE_ITEM_DETECTED: 'MULTIPLE_ITEM_DETECTED' } as const;

export const HOUSEHOLD_ERROR_MESSAGES = {
  GROUP_MAX_MEMBERS: 'group_max_members',
  GROUP_CANNOT_INVITE_YOURSELF: 'group_cannot_invite_yourself',
  GROUP_SHARE_LINK_EXPIRED: 'group_share_link_expired',
  GROUP_MAX_LIMIT: 'group_max_limit',
  TOO_MANY_BAGS: 'too_many_bags',
  OTHERS: 'other',
} as const;

export const MISSIONS_ERROR_MESSAGES = keyMirror('WRONG_DEVICEUID', 'WRONG_OWNER');

/** The server's refusals of a mission validation. */
export const MISSION_VALIDATION_ERRORS = keyMirror('WRONG_OWNER', 'WRONG_DEVICEUID', 'WAIT_FOR_NEXT_TIME');

export const PHONE_VERIFICATION_ERROR = {
  WRONG_CODE: 'wrong_code',
  EXPIRED_CODE: 'code_expired',
  INVALID_NUMBER: 'phone_format_wrong',
} as const;

export const SHOPPING_LIST_ADD_FROM_HISROTY_ERRORS = { NOT_OWNED: 'shoppingList_not_owned' } as const;

type RefusalTexts = { title: TextDescriptor; desc: TextDescriptor; descPrivate?: TextDescriptor };

/** Refusals of a new station, with the texts of their popup. */
export const errorCodesMapLocales: Partial<Record<string, RefusalTexts>> = {
  stations_create_review: {
    title: createStation.errorPopup.stationsCreateReview.title,
    desc: createStation.errorPopup.stationsCreateReview.descr,
    descPrivate: createStation.errorPopup.stationsCreateReview.descPrivate,
  },
  stations_create_limit: {
    title: createStation.errorPopup.private.title,
    desc: createStation.errorPopup.private.descr,
  },
};

/** The bottom tabs in their order on screen. `key` is the route that tells which tab is active. */
export const BOTTOM_TAB_BAR_TABS = [
  {
    label: messages.app.bottomTabbar.dashboard.text,
    stack: navigation.DASHBOARD,
    screen: navigation.DASHBOARD_MAIN,
    key: navigation.DASHBOARD,
    icon: 'home-filled',
    type: 'regular',
    testId: testID.Home_tap,
  },
  {
    label: messages.app.bottomTabbar.journey.text,
    stack: navigation.JOURNEY_STACK,
    screen: navigation.JOURNEY,
    key: navigation.JOURNEY_STACK,
    icon: 'journey-filled',
    type: 'regular',
    testId: testID.Journey_tap,
  },
  {
    label: messages.app.bottomTabbar.scanner.text,
    stack: navigation.SCANNER,
    screen: navigation.SCANNER_INIT,
    key: navigation.SCANNER,
    icon: 'recycle-filled',
    type: 'regular',
    testId: testID.Scanner_tap,
  },
  {
    label: messages.app.bottomTabbar.rewards.text,
    stack: navigation.BALANCE,
    screen: navigation.BALANCE_MAIN,
    key: navigation.BALANCE,
    icon: 'rewards-filled',
    type: 'regular',
    testId: testID.Rewards_tap,
  },
  {
    label: messages.app.profile.header.title,
    stack: navigation.PROFILE_STACK,
    screen: navigation.PROFILE,
    key: navigation.PROFILE_STACK,
    icon: 'profile',
    type: 'profile',
    testId: testID.Profile_tap,
  },
] as const;
