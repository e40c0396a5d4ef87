import type { CountryListEntry } from '#/core/appInfo/AppInfoRecord';
import type { GiftReward, RecycleHistoryEntry } from '#/core/user/accountRequests';
import { normalizeAppInfo } from '../records/appInfo';
import { normalizeBalance } from '../records/balance';
import { normalizeBankAccounts, type Bank, type BankAccount } from '../records/bank';
import { normalizeBillectaAccounts, normalizeBillectaInit } from '../records/billecta';
import { normalizeBrands } from '../records/brand';
import { normalizeCharities, type CampaignAnswer } from '../records/charity';
import { normalizeScan } from '../records/directScan';
import { normalizeFAQ } from '../records/faq';
import { normalizeGuide } from '../records/guide';
import { normalizeHelpcenterSwiperData } from '../records/helpSlide';
import { normalizeHistory } from '../records/historyEntry';
import type { CommunityImpact, PersonalImpact } from '../records/impact';
import {
  normalizeHousehold,
  normalizeHouseholdAccounts,
  normalizeHouseholdInvite,
  type InviteLink,
} from '../records/household';
import { normalizeNotification, normalizeNotifications } from '../records/newsItem';
import type { Picture } from '../records/Picture';
import { normalizeNextPossibleRedeems } from '../records/nextPossibleRedeem';
import { item, itemOrNothing, list, nothing } from '../records/normalizer';
import {
  normalizePackageMaterials,
  normalizePackageTypes,
  normalizeProductCategories,
} from '../records/packageCatalog';
import { normalizeConfirmPreScans } from '../records/recycledScan';
import { normalizeRedeem, normalizeRedeems } from '../records/redeem';
import {
  normalizeDemoScan,
  normalizePreScan,
  normalizePreScanMulti,
  normalizePreScans,
  normalizeRecyclingBag,
} from '../records/scan';
import {
  normalizeListInvitation,
  normalizeScanHistory,
  normalizeShoppingList,
  normalizeShoppingLists,
  type KnownProduct,
  type ShoppingListInviteLink,
  type ShoppingListRecord,
} from '../records/shoppingList';
import { normalizeStations, type StationDocument } from '../records/station';
import { normalizeRegisterStationInfoScreens } from '../records/stationInfoScreen';
import { normalizeStationKinds } from '../records/stationKind';
import { normalizeStationTypesInit } from '../records/stationType';
import { normalizeTransaction } from '../records/transaction';
import { normalizeUserTrophies, type ChallengePhotoResult, type TrophyStatus } from '../records/trophy';
import { normalizeUser } from '../records/user';
import { normalizeUserReceipts } from '../records/userReceipt';
import { normalizeVouchers, type ShareLink } from '../records/voucher';
import api, { analyticsApi, type Answer } from './Api';

// Token
export const renewToken = api.endpoint('renewToken', nothing);

// Accounts and sign-in
export const signup = api.endpoint('signup', normalizeUser);
export const login = api.endpoint('login', normalizeUser);
export const logout = api.endpoint('logout', nothing);
export const signupSocial = api.endpoint('signupSocial', normalizeUser);
export const forgotPassword = api.endpoint('forgotPassword', nothing);
export const recoverPassword = api.endpoint('recoverPassword', nothing);
export const validatePasswordCode = api.endpoint('validatePasswordCode', normalizeUser);
export const changePassword = api.endpoint('changePassword', nothing);
export const checkIfUserExistsApi = api.endpoint(
  'checkIfUserExistsApi',
  ({ isEmailExists }: { isEmailExists?: boolean }) => ({ result: Boolean(isEmailExists) }),
);
export const validateReferralCode = api.endpoint('validateReferralCode', nothing);
export const deleteAccountApi = api.endpoint('deleteAccount', nothing);

// Phone and e-mail verification
export const updateUserPhone = api.endpoint('updateUserPhone', nothing);
export const verifyUserPhone = api.endpoint('verifyUserPhone', nothing);
export const requestUserCode = api.endpoint('requestUserCode', nothing);
export const requestEmailCode = api.endpoint('requestEmailCode', nothing);
export const verifyEmail = api.endpoint('verifyEmail', nothing);
export const requestAnonCode = api.endpoint('requestAnonCode', itemOrNothing());
export const validateAnonPhone = api.endpoint('validateAnonPhone', nothing);

// Profile and user data
export const updateEmail = api.endpoint('updateEmail', nothing);
export const updateLanguage = api.endpoint('updateLanguage', nothing);
export const updateCurrency = api.endpoint('updateCurrency', nothing);
export const updateUsername = api.endpoint('updateUsername', nothing);
export const updateProfile = api.endpoint('updateProfile', nothing);
export const getProfile = api.endpoint('getProfile', normalizeUser);
export const acceptTerms = api.endpoint('acceptTerms', nothing);
export const updateAppDataApi = api.endpoint('updateAppData', nothing);
export const getEssentials = api.endpoint('getEssentials', itemOrNothing());
export const updatePicture = api.endpoint('updatePicture', itemOrNothing<{ img: Picture }>());
export const getHistory = api.endpoint('getHistory', normalizeHistory);
export const getScansCompanyData = api.endpoint('getScansCompanyData', itemOrNothing());
export const updatePreferences = api.endpoint('updatePreferences', nothing);
export const getUserTrophies = api.endpoint('getUserTrophies', normalizeUserTrophies);
export const getUserRecycleHistory = api.endpoint('getUserRecycleHistory', list<RecycleHistoryEntry>());

// Scans and recycling bag
export const scan = api.endpoint('scan', normalizeScan);
export const preScan = api.endpoint('preScan', normalizePreScan);
export const preScanMulti = api.endpoint('preScanMulti', normalizePreScanMulti);
export const deletePreScan = api.endpoint('deletePreScan', nothing);
export const deleteScan = api.endpoint('deleteScan', nothing);
export const getPreScans = api.endpoint('getPreScans', normalizePreScans);
export const getRecyclingBag = api.endpoint('getRecyclingBag', normalizeRecyclingBag);
export const getProductInfo = api.endpoint('getProductInfo', normalizeDemoScan);
export const recycleBag = api.endpoint('recycleBag', normalizeConfirmPreScans);
export const scanHistoryApi = api.endpoint('scanHistory', normalizeScanHistory);

// Stations
export const getStations = api.endpoint('getStations', normalizeStations);
export const createStation = api.endpoint('createStation', itemOrNothing());
export const createStationV2 = api.endpoint('createStationV2', item<StationDocument>());
export const deleteStation = api.endpoint('deleteStation', itemOrNothing<{ _id?: string }>());
export const checkStationStatus = api.endpoint('checkStationStatus', nothing);
export const getStationsStatus = api.endpoint('getStationsStatus', itemOrNothing());
export const updateStation = api.endpoint('updateStation', item<StationDocument>());
export const updateStationPicture = api.endpoint('updateStationPicture', item<StationDocument>());
export const getCloseStations = api.endpoint('getCloseStations', normalizeStations);
export const getMyStations = api.endpoint('getMyStations', normalizeStations);
export const checkIntoStation = api.endpoint('checkIntoStation', nothing);
export const getStationTypes = api.endpoint('getStationTypes', normalizeStationTypesInit);
export const getStationType = api.endpoint('getStationType', itemOrNothing());
export const getRegisterStationInfoScreens = api.endpoint(
  'getRegisterStationInfoScreens',
  normalizeRegisterStationInfoScreens,
);
export const getStationStatistics = api.endpoint('getStationStatistics', itemOrNothing());
export const getStationsInfoApi = api.endpoint('getStationsInfoApi', normalizeStationKinds);

// Banks and payout accounts
export const billectaInitAccount = api.endpoint('billectaInitAccount', normalizeBillectaInit);
export const billectaGetAccounts = api.endpoint('billectaGetAccounts', normalizeBillectaAccounts);
export const getBanks = api.endpoint<Answer<Bank[]>>('getBanks', normalizeBankAccounts);
export const getBankAccounts = api.endpoint<Answer<BankAccount[]>>('getBankAccounts', normalizeBankAccounts);
export const getBankAccount = api.endpoint('getBankAccount', itemOrNothing());
export const createBankAccount = api.endpoint('createBankAccount', itemOrNothing());
export const createTrustlyBankAccount = api.endpoint('createTrustlyAccount', itemOrNothing());
export const updateBankAccount = api.endpoint('updateBankAccount', itemOrNothing());
export const deleteBankAccount = api.endpoint('deleteBankAccount', nothing);
export const getTrustlySelectAccountUrl = api.endpoint('getTrustlySelectAccountUrl', itemOrNothing());

// Balance and transactions
export const getBalance = api.endpoint('getBalance', normalizeBalance);
export const buildTransaction = api.endpoint('buildTransaction', itemOrNothing());
export const executeTransaction = api.endpoint('executeTransaction', itemOrNothing());
export const getTransactionQuery = api.endpoint('getTransactionQuery', itemOrNothing());
export const simpleTransaction = api.endpoint('simpleTransaction', normalizeTransaction);

// Charities
export const getCharities = api.endpoint('getCharities', normalizeCharities);
export const getCharitiesButtonDetailsApi = api.endpoint('getCharitiesButtonDetails', itemOrNothing<CampaignAnswer>());

// Vouchers and redeems
export const getVouchers = api.endpoint('getVouchers', normalizeVouchers);
export const getMoneyVouchers = api.endpoint('getMoneyVouchers', normalizeVouchers);
export const getVoucherShareURL = api.endpoint('getVoucherShareURL', item<ShareLink>());
export const rollbackShareUrl = api.endpoint('rollbackShareUrl', nothing);
export const validateVoucher = api.endpoint('validateVoucher', itemOrNothing());
export const getRedeems = api.endpoint('getRedeems', normalizeRedeems);
export const redeemVoucher = api.endpoint('redeemVoucher', normalizeRedeem);
export const markAsDoneRedeem = api.endpoint('markAsDoneRedeem', item<{ _id: string }>());
export const updateRedeem = api.endpoint('updateRedeem', normalizeRedeem);
export const getNextPossibleRedeems = api.endpoint('getNextPossibleRedeems', normalizeNextPossibleRedeems);
export const getNextPossibleMoneyRedeems = api.endpoint('getNextPossibleMoneyRedeems', normalizeNextPossibleRedeems);
export const getNextPossibleRedeemsReceipts = api.endpoint(
  'getNextPossibleRedeemsReceipts',
  normalizeNextPossibleRedeems,
);
export const getNextPossibleRedeemsByType = api.endpoint('getNextPossibleRedeemsByType', normalizeNextPossibleRedeems);

// Receipts
export const getVouchersReceipts = api.endpoint('getVouchersReceipts', normalizeVouchers);
export const getUserReceipts = api.endpoint('getUserReceipts', normalizeUserReceipts);
export const createReceipt = api.endpoint('createReceipt', itemOrNothing());
export const deleteReceipt = api.endpoint('deleteReceipt', nothing);
export const updateReceiptImage = api.endpoint('updateReceiptImage', nothing);
export const commentReceipt = api.endpoint('commentReceipt', nothing);
export const deleteVouchersReceipt = api.endpoint('deleteVouchersReceipt', nothing);

// Brands, app information and links
export const getBrands = api.endpoint('getBrands', normalizeBrands);
export const getApplicationInfo = api.endpoint('getApplicationInfo', normalizeAppInfo);
export const getAppCountries = api.endpoint('getAppCountries', list<CountryListEntry>());
export const checkDeepLinkApi = api.endpoint('checkDeepLinkApi', item<{ type: string; data: { type: string } }>());

// Problem reports
export const sendProblemReport = api.endpoint('sendProblemReport', itemOrNothing());
export const updateProblemReportPicture = api.endpoint('updateProblemReportPicture', itemOrNothing());

// Help content
export const getFAQ = api.endpoint('getFAQ', normalizeFAQ);
export const getHelpcenterSwiperData = api.endpoint('getHelpcenterSwiperData', normalizeHelpcenterSwiperData);
export const getGuidesData = api.endpoint('getGuidesData', normalizeGuide);

// Trophies and challenges
export const unlockTrophyApi = api.endpoint('unlockTrophy', nothing);
export const getTrophyStatusApi = api.endpoint('getTrophyStatus', item<TrophyStatus>());
export const validateTrophyApi = api.endpoint('validateTrophy', nothing);
export const redeemTrophyPrizeApi = api.endpoint('redeemTrophyPrize', nothing);
export const likeHideTrophyApi = api.endpoint('likeHideTrophy', normalizeUserTrophies);
export const imageChallenageImageUploadApi = api.endpoint(
  'imageChallenageImageUploadApi',
  itemOrNothing<ChallengePhotoResult>(),
);

// Notifications and surveys
export const getNotifications = api.endpoint('getNotifications', normalizeNotifications);
export const getNotification = api.endpoint('getNotification', normalizeNotification);
export const submitSurvey = api.endpoint('submitSurvey', nothing);

// Package data
export const getProductCategories = api.endpoint('getProductCategories', normalizeProductCategories);
export const getPackageMaterials = api.endpoint('getPackageMaterials', normalizePackageMaterials);
export const getPackageTypes = api.endpoint('getPackageTypes', normalizePackageTypes);
export const createNewPackage = api.endpoint('createNewPackage', itemOrNothing());
export const updatePackageImage = api.endpoint('updatePackageImage', nothing);
export const createNewPackageV2 = api.endpoint('createNewPackageV2', itemOrNothing());

// Statistics
export const getImpactData = api.endpoint('getImpactData', item<CommunityImpact>());
export const getPersonalImpactApi = analyticsApi.endpoint('getPersonalImpact', item<PersonalImpact>());

// Shopping lists
export const addProductManuallyApi = api.endpoint('addProductManually', nothing);
export const updateProductApi = api.endpoint('updateProduct', nothing);
export const deleteProductApi = api.endpoint('deleteProduct', nothing);
export const getShoppingListByIdApi = api.endpoint('getShoppingListById', normalizeShoppingList);
export const cleanShoppingListApi = api.endpoint('cleanShoppingList', nothing);
export const removeMemberFromShoppingListApi = api.endpoint('removeMemberFromShoppingList', nothing);
export const updateShoppingListApi = api.endpoint('updateShoppingList', nothing);
export const deleteShoppingListApi = api.endpoint('deleteShoppingList', nothing);
export const leaveShoppingListApi = api.endpoint('leaveShoppingList', nothing);
export const getAllShoppingListsApi = api.endpoint('getAllShoppingLists', normalizeShoppingLists);
export const addShoppingListApi = api.endpoint('addShoppingList', item<ShoppingListRecord>());
export const getInviteLinkApi = api.endpoint('getInviteLink', item<ShoppingListInviteLink>());
export const acceptInviteApi = api.endpoint('acceptInvite', nothing);
export const getInviteDetailsApi = api.endpoint('getInviteDetails', normalizeListInvitation);
export const getInviteDetailsByLinkApi = api.endpoint('getInviteDetailsByLink', normalizeListInvitation);
export const scanShoppingListProductApi = api.endpoint('scanShoppingListProduct', item<{ data: KnownProduct }>());
export const scanShoppingListAddItemApi = api.endpoint('scanShoppingListAddItem', nothing);
export const addProductFromHistoryApi = api.endpoint('addProductFromHistoryApi', nothing);

// Households
export const getInviteLinkHouseholdApi = api.endpoint('getInviteLinkHousehold', item<InviteLink>());
export const getInviteDetailsHouseholdByLinkApi = api.endpoint(
  'getInviteDetailsHouseholdByLink',
  normalizeHouseholdInvite,
);
export const acceptInviteHouseholdApi = api.endpoint('acceptInviteHousehold', nothing);
export const getInviteDetailsForHouseholdApi = api.endpoint('getInviteDetailsForHousehold', normalizeHouseholdInvite);
export const createHouseholdApi = api.endpoint('createHouseholdApi', normalizeHousehold);
export const moveHouseholdApi = api.endpoint('moveHouseholdApi', nothing);
export const removeGroupMemberApi = api.endpoint('removeGroupMemberApi', nothing);
export const deleteBagApi = api.endpoint('deleteBagApi', nothing);
export const leaveGroupApi = api.endpoint('leaveGroupApi', nothing);
export const updateGroupApi = api.endpoint('updateGroupApi', normalizeHousehold);
export const getHouseholdAccountsApi = api.endpoint('getHouseholdAccountsApi', normalizeHouseholdAccounts);
export const getSelectedbagDetailsApi = api.endpoint('getSelectedbagDetailsApi', nothing);

// Promotions
export const validateGiftPromoCodeApi = api.endpoint('validateGiftPromoCode', itemOrNothing());
export const redeemGiftPromoCodeApi = api.endpoint('redeemGiftPromoCodeApi', itemOrNothing<{ reward?: GiftReward }>());
