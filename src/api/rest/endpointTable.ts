import type { KeptAnswer } from '#/app/start/refetch';
import { AppConfig } from '#/core/config/AppConfig';

export type EndpointInfo = {
  method: 'get' | 'post' | 'patch' | 'put' | 'delete';
  /** `:name` is filled from the request data's field of that name. */
  path: string;
  /** `false`: may be sent without an authorization header. */
  token?: boolean;
  /**
   * The user is told when it may have been done. With a list, these fields of the data tell such a request from others.
   */
  once?: true | string[];
  /** Whether it carries an `Idempotency-Key`: as a rule all but GET do. What may come twice needs none. */
  needsKey?: boolean;
  /** It adds one more each time: others of its kind don't undo it. */
  adds?: true;
  /** The endpoints whose answers it makes out of date. */
  changes?: readonly KeptAnswer[];
  /** How long the service may take to begin its answer, in milliseconds. Photos travel by `sendForm`. */
  timeout?: number;
  /** No answer in time is a yes: what follows is judged by itself, and at a till nobody waits for this. */
  succeedsOnTimeout?: true;
};

/** Who waits longer believes that the app hangs. */
export const DEFAULT_TIMEOUT = 30_000;
/** Others wait behind the user, or the bins stand open. */
const SHORT = 20_000;
/** The user can go on without the answer. */
const SHORTEST = 10_000;
/** Another company has to answer first. */
const LONG = AppConfig.REQUEST_RESPONSE_TIMEOUT;

/** What is shown of a user's money, coupons, shopping lists and shared bags. */
const MONEY: readonly KeptAnswer[] = ['getBalance', 'getHistory'];
const COUPONS: readonly KeptAnswer[] = [...MONEY, 'getRedeems', 'getNextPossibleRedeemsByType'];
const LISTS: readonly KeptAnswer[] = ['getAllShoppingLists', 'getShoppingListById'];
const BAGS: readonly KeptAnswer[] = ['getHouseholdAccountsApi', 'getRecyclingBag'];

/** The service's whole REST vocabulary. Names and paths are fixed by the service. */
export const API_ENDPOINTS: Record<string, EndpointInfo> = {
  // Token
  renewToken: { method: 'get', path: '/tokens/renew', token: true },
  // Accounts and sign-in
  signup: { method: 'post', path: '/users/signup', token: false },
  login: { method: 'post', path: '/users/login', token: false, needsKey: false },
  logout: { method: 'post', path: '/users/logout', needsKey: false },
  signupSocial: { method: 'post', path: '/users/signup/social', token: false },
  forgotPassword: { method: 'post', path: '/users/forgotpassword', token: false },
  recoverPassword: { method: 'post', path: '/users/recoverPassword', token: false },
  validatePasswordCode: { method: 'post', path: '/users/validatePasswordCode', token: false },
  changePassword: { method: 'patch', path: '/users/password' },
  checkIfUserExistsApi: { method: 'get', path: '/users/email/exists?email=:email', token: false },
  validateReferralCode: { method: 'post', path: '/users/validateReferralCode', token: false, needsKey: false },
  deleteAccount: { method: 'post', path: '/users/deleteAccount', once: true },

  // Phone and e-mail verification
  updateUserPhone: { method: 'post', path: '/users/phone', changes: ['getProfile'] },
  verifyUserPhone: { method: 'post', path: '/users/phone/verify', changes: ['getProfile'] },
  requestUserCode: { method: 'get', path: '/users/phone/verify', needsKey: true },
  requestEmailCode: { method: 'get', path: '/users/email/verify', needsKey: true, changes: ['getProfile'] },
  verifyEmail: { method: 'post', path: '/users/email/verify', changes: ['getProfile'] },
  requestAnonCode: { method: 'post', path: '/phones/verify', token: false },
  validateAnonPhone: { method: 'post', path: '/phones/verify/check', token: false },

  // Profile and user data
  updateEmail: { method: 'patch', path: '/users/email', changes: ['getProfile'] },
  updateLanguage: { method: 'patch', path: '/users/language', changes: ['getProfile'] },
  updateCurrency: { method: 'patch', path: '/users/currency', changes: ['getProfile'] },
  updateUsername: { method: 'patch', path: '/users/username', changes: ['getProfile'] },
  updateProfile: { method: 'patch', path: '/users', changes: ['getProfile'] },
  getProfile: { method: 'get', path: '/users/profile' },
  acceptTerms: { method: 'patch', path: '/users/acceptTermOfUse', changes: ['getProfile'] },
  updateAppData: {
    method: 'patch',
    path: '/users/appData',
    // It tells the user's country, which decides what they are paid in.
    changes: ['getProfile', 'getRecyclingBag', 'getChallenges', 'getLotteries'],
  },
  getEssentials: { method: 'get', path: '/users/essentials' },
  updatePicture: { method: 'patch', path: '/users/profile/picture', changes: ['getProfile'] },
  getHistory: { method: 'get', path: '/users/history' },
  getScansCompanyData: { method: 'get', path: '/users/contact/:companyId' },
  updatePreferences: { method: 'patch', path: '/users/preferences', changes: ['getProfile'] },
  getUserTrophies: { method: 'get', path: '/users/information' },
  getUserRecycleHistory: { method: 'get', path: '/users/recycleHistory' },

  // Scans and recycling bag
  scan: { method: 'post', path: '/scans' },
  preScan: { method: 'post', path: '/scans/pre' },
  preScanMulti: { method: 'post', path: '/scans/multi_pre', once: ['items', 'token', 'groupId'] },
  deletePreScan: { method: 'delete', path: '/scans/pre/:id' },
  deleteScan: { method: 'delete', path: '/scans/pre/:scanId', changes: ['getRecyclingBag'] },
  getPreScans: { method: 'get', path: '/scans/pre' },
  getRecyclingBag: { method: 'get', path: '/scans/pre' },
  getProductInfo: { method: 'get', path: '/scans/info?code=:code&code_type=:codeType' },
  recycleBag: {
    method: 'post',
    path: '/scans/recycle',
    once: ['scanIds'],
    timeout: SHORT,
    changes: ['getBalance', 'getHistory', 'getLotteries', 'getUserRecycleHistory', 'getUserStreaks'],
  },
  scanHistory: { method: 'get', path: '/scans?page=:page&limit=:limit' },

  // Stations
  getStations: { method: 'get', path: '/station' },
  createStation: { method: 'post', path: '/station', changes: ['getMyStations', 'getBalance'] },
  createStationV2: { method: 'post', path: '/station/v2/create', once: true, changes: ['getMyStations', 'getBalance'] },
  deleteStation: { method: 'delete', path: '/station/:id', changes: ['getMyStations', 'getBalance'] },
  checkStationStatus: { method: 'get', path: '/station/status/:type' },
  getStationsStatus: { method: 'post', path: '/station/status', needsKey: false },
  updateStation: { method: 'patch', path: '/station/:stationId', changes: ['getMyStations'] },
  updateStationPicture: { method: 'patch', path: '/station/picture/:stationId', changes: ['getMyStations'] },
  getCloseStations: { method: 'post', path: '/station/radius', needsKey: false },
  getMyStations: { method: 'get', path: '/station/my/all' },
  checkIntoStation: { method: 'get', path: '/station/validate/validateDistance/:lat/:lng' },
  getStationTypes: { method: 'get', path: '/stationtypes' },
  getStationType: { method: 'get', path: '/stationtypes/:stationTypeId' },
  getRegisterStationInfoScreens: { method: 'get', path: '/registerStationInfo', token: false },
  getStationStatistics: { method: 'get', path: '/station/:id/statistics' },
  getStationsInfoApi: { method: 'get', path: '/registerStationInfo', token: false },

  // Banks and payout accounts
  billectaInitAccount: { method: 'post', path: '/bank/billecta/init-account-request', timeout: LONG },
  billectaGetAccounts: { method: 'get', path: '/bank/billecta/get-accounts/:publicId', timeout: LONG },
  getBanks: { method: 'get', path: '/bank', token: false },
  getBankAccounts: { method: 'get', path: '/bank/accounts' },
  getBankAccount: { method: 'get', path: '/bank/accounts/:id' },
  createBankAccount: { method: 'post', path: '/bank/accounts', changes: ['getBankAccounts'] },
  createTrustlyAccount: {
    method: 'post',
    path: '/trustly/registerAccount',
    changes: ['getBankAccounts'],
    timeout: LONG,
  },
  updateBankAccount: { method: 'patch', path: '/bank/accounts/:id', changes: ['getBankAccounts'] },
  deleteBankAccount: { method: 'delete', path: '/bank/accounts/:id', changes: ['getBankAccounts'] },
  getTrustlySelectAccountUrl: { method: 'post', path: '/trustly/selectAccount', needsKey: false, timeout: LONG },

  // Balance and transactions
  getBalance: { method: 'get', path: '/transactions/balance' },
  buildTransaction: { method: 'post', path: '/transactions/build', needsKey: false },
  executeTransaction: { method: 'post', path: '/transactions/execute', once: true, changes: MONEY },
  getTransactionQuery: { method: 'post', path: '/transactions/get', needsKey: false },
  simpleTransaction: { method: 'post', path: '/transactions/simple', once: true, changes: MONEY },

  // Charities
  getCharities: { method: 'get', path: '/charities', token: false },
  getCharitiesButtonDetails: { method: 'get', path: '/charities/campaign' },

  // Vouchers and redeems
  getVouchers: { method: 'get', path: '/vouchers', token: false },
  getMoneyVouchers: { method: 'get', path: '/vouchers/money', token: false },
  getVoucherShareURL: { method: 'post', path: '/vouchers/url/', once: ['voucher_type_id'], changes: COUPONS },
  rollbackShareUrl: { method: 'get', path: '/vouchers/url/rollback/:voucherId', needsKey: true, changes: COUPONS },
  validateVoucher: {
    method: 'post',
    path: '/vouchers/validate/:voucherId',
    needsKey: false,
    timeout: SHORTEST,
    succeedsOnTimeout: true,
  },
  getRedeems: { method: 'get', path: '/vouchers/redeem' },
  redeemVoucher: {
    method: 'post',
    path: '/vouchers/redeem',
    once: ['voucher_type_id'],
    changes: [...COUPONS, 'getNextPossibleMoneyRedeems'],
    timeout: SHORT,
  },
  markAsDoneRedeem: { method: 'patch', path: '/vouchers/redeem/setUsed/:voucherId', changes: ['getRedeems'] },
  updateRedeem: { method: 'patch', path: '/vouchers/redeem/:id', changes: ['getRedeems'] },
  getNextPossibleRedeems: { method: 'post', path: '/vouchers/redeem/date/:brandId', needsKey: false },
  getNextPossibleMoneyRedeems: { method: 'post', path: '/vouchers/redeem/datebytype/money', needsKey: false },
  getNextPossibleRedeemsReceipts: { method: 'post', path: '/vouchers/redeem/date/:brandId', needsKey: false },
  getNextPossibleRedeemsByType: { method: 'post', path: '/vouchers/redeem/datebytype/:type', needsKey: false },

  // Receipts
  getVouchersReceipts: { method: 'get', path: '/vouchers/receipts', token: false },
  getUserReceipts: { method: 'get', path: '/vouchers/receipts/redeem' },
  createReceipt: {
    method: 'post',
    path: '/vouchers/receipts/redeem',
    once: true,
    changes: [...MONEY, 'getUserReceipts', 'getVouchersReceipts', 'getNextPossibleRedeemsByType'],
  },
  deleteReceipt: {
    method: 'delete',
    path: '/vouchers/receipts/redeem/:receiptId',
    changes: [...MONEY, 'getUserReceipts', 'getNextPossibleRedeemsByType'],
  },
  updateReceiptImage: {
    method: 'patch',
    path: '/vouchers/receipts/redeem/:receiptId/upload',
    changes: ['getBalance', 'getHistory', 'getUserReceipts'],
  },
  commentReceipt: {
    method: 'patch',
    path: '/vouchers/receipts/redeem/:receiptId/comment',
    changes: ['getUserReceipts'],
  },
  deleteVouchersReceipt: {
    method: 'patch',
    path: '/vouchers/receipts/redeem/:receiptId/deleteVouchers',
    changes: [...MONEY, 'getUserReceipts', 'getNextPossibleRedeemsByType'],
  },

  // Brands, app information and links
  getBrands: { method: 'get', path: '/brands', token: false },
  getApplicationInfo: { method: 'get', path: '/apps/info', token: false },
  getAppCountries: { method: 'get', path: '/apps/countries', token: false },
  checkDeepLinkApi: { method: 'get', path: '/apps/decodeDeepLink/?inviteLink=:inviteLink' },

  // Problem reports
  sendProblemReport: { method: 'post', path: '/problems', token: false },
  updateProblemReportPicture: { method: 'patch', path: '/problems/image/:problemId' },

  // Help content
  getFAQ: { method: 'get', path: '/faqs', token: false },
  getHelpcenterSwiperData: { method: 'get', path: '/helpSliders', token: false },
  getGuidesData: { method: 'get', path: '/guides', token: false },

  // Trophies and challenges
  unlockTrophy: { method: 'post', path: '/trophies/challenge/:brandId/unlock', changes: ['getChallenges'] },
  getTrophyStatus: { method: 'post', path: '/trophies/challenge/:achievementId/status', needsKey: false },
  validateTrophy: { method: 'post', path: '/trophies/challenge/:achievementId/validate', changes: ['getChallenges'] },
  redeemTrophyPrize: {
    method: 'post',
    path: '/trophies/challenge/:achievementId/redeem',
    once: true,
    changes: ['getBalance', 'getHistory', 'getChallenges'],
  },
  likeHideTrophy: { method: 'post', path: '/trophies/challenge/:challengeId/preferences', changes: ['getChallenges'] },
  imageChallenageImageUploadApi: {
    method: 'post',
    path: '/trophies/challenge/:achievementId/registerImage',
    once: true,
    changes: ['getChallenges'],
  },

  // Notifications and surveys
  getNotifications: { method: 'get', path: '/notifications' },
  getNotification: { method: 'get', path: '/notifications/:notificationId' },
  submitSurvey: {
    method: 'post',
    path: '/notifications/:notificationId/survey/answers',
    changes: ['getNotifications'],
  },

  // Package data
  getProductCategories: { method: 'get', path: '/packageCategories' },
  getPackageMaterials: { method: 'get', path: '/materialTypes' },
  getPackageTypes: { method: 'get', path: '/packageWrapperTypes' },
  createNewPackage: { method: 'post', path: '/packages' },
  updatePackageImage: { method: 'patch', path: '/packages/image/:packageId/:type' },
  createNewPackageV2: { method: 'post', path: '/packages/crowdsourced' },

  // Statistics
  getImpactData: { method: 'get', path: '/statistics/global?dateYYYYMM=:date' },
  getPersonalImpact: { method: 'get', path: '/statistics/personal' },

  // Shopping lists
  addProductManually: {
    method: 'post',
    path: '/shoppingList/:shoppingListId/product/manually',
    adds: true,
    changes: LISTS,
  },
  updateProduct: {
    method: 'patch',
    path: '/shoppingList/:shoppingListId/product/:productId',
    changes: ['getShoppingListById'],
  },
  deleteProduct: { method: 'delete', path: '/shoppingList/:shoppingListId/product/:productId', changes: LISTS },
  getShoppingListById: { method: 'get', path: '/shoppingList/:shoppingListId' },
  cleanShoppingList: { method: 'patch', path: '/shoppingList/:shoppingListId/product/clear', changes: LISTS },
  removeMemberFromShoppingList: {
    method: 'delete',
    path: '/shoppingList/:shoppingListId/members/remove/:memberAccountId',
    changes: LISTS,
  },
  updateShoppingList: { method: 'patch', path: '/shoppingList/:shoppingListId', changes: LISTS },
  deleteShoppingList: { method: 'delete', path: '/shoppingList/:shoppingListId', changes: LISTS },
  leaveShoppingList: { method: 'delete', path: '/shoppingList/:shoppingListId/members/leave', changes: LISTS },
  getAllShoppingLists: { method: 'get', path: '/shoppingList' },
  addShoppingList: { method: 'post', path: '/shoppingList', once: true, changes: LISTS },
  getInviteLink: { method: 'patch', path: '/shoppingList/share/:shoppingListId' },
  acceptInvite: { method: 'patch', path: '/shoppingList/:shoppingListId/members/accept', changes: LISTS },
  getInviteDetails: { method: 'get', path: '/shoppingList/members/getByInviteCode/:invite_code' },
  getInviteDetailsByLink: { method: 'get', path: '/shoppingList/members/getByInviteLink/?inviteLink=:inviteLink' },
  scanShoppingListProduct: { method: 'post', path: '/shoppingList/scan', needsKey: false },
  scanShoppingListAddItem: {
    method: 'post',
    path: '/shoppingList/:shoppingListId/product/scanner',
    adds: true,
    changes: LISTS,
  },
  addProductFromHistoryApi: {
    method: 'post',
    path: '/shoppingList/:shoppingListId/product/history',
    adds: true,
    changes: LISTS,
  },

  // Households
  getInviteLinkHousehold: { method: 'patch', path: '/group/share/:id' },
  getInviteDetailsHouseholdByLink: { method: 'get', path: '/group/members/getByInviteLink/?inviteLink=:inviteLink' },
  acceptInviteHousehold: { method: 'patch', path: '/group/:groupId/members/accept', changes: BAGS },
  getInviteDetailsForHousehold: { method: 'get', path: '/group/members/getByInviteCode/:invite_code' },
  createHouseholdApi: { method: 'post', path: '/group', once: ['name', 'color'], changes: ['getHouseholdAccountsApi'] },
  moveHouseholdApi: { method: 'patch', path: '/group/:groupId/move', changes: BAGS },
  removeGroupMemberApi: { method: 'delete', path: '/group/:groupId/members/remove/:memberAccountId', changes: BAGS },
  deleteBagApi: { method: 'delete', path: '/group/:groupId', changes: BAGS },
  leaveGroupApi: { method: 'delete', path: '/group/:groupId/members/leave', changes: BAGS },
  updateGroupApi: { method: 'patch', path: '/group/:groupId', changes: ['getHouseholdAccountsApi'] },
  getHouseholdAccountsApi: { method: 'get', path: '/group' },
  getSelectedbagDetailsApi: { method: 'get', path: '/group/:groupId' },

  // Promotions
  validateGiftPromoCode: { method: 'post', path: '/promotion/validate', needsKey: false },
  redeemGiftPromoCodeApi: {
    method: 'post',
    path: '/promotion/redeem',
    once: ['code'],
    changes: ['getBalance', 'getHistory', 'getRedeems'],
  },
};
