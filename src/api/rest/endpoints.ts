import type { CountryListEntry } from '#/core/appInfo/AppInfoRecord';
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
  normalizeHouseholdAccounts,
  type HouseholdAccount,
  type HouseholdInvite,
  type InviteLink,
} from '../records/household';
import { normalizeNotification, normalizeNotifications } from '../records/newsItem';
import { normalizeNextPossibleRedeems } from '../records/nextPossibleRedeem';
import { plainList } from '../records/normalizer';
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
import type {
  HistoryScan,
  KnownProduct,
  ShoppingListInvitation,
  ShoppingListInviteLink,
  ShoppingListRecord,
} from '../records/shoppingList';
import { normalizeStations } from '../records/station';
import { normalizeRegisterStationInfoScreens } from '../records/stationInfoScreen';
import { normalizeStationKinds } from '../records/stationKind';
import { normalizeStationTypesInit } from '../records/stationType';
import { normalizeTransaction } from '../records/transaction';
import { normalizeUserTrophies } from '../records/trophy';
import { normalizeUser } from '../records/user';
import { normalizeUserReceipts } from '../records/userReceipt';
import { normalizeVouchers, type ShareLink } from '../records/voucher';
import api, { analyticsApi, type ApiEnvelope } from './Api';

// Token
export const renewToken = api.endpoint('renewToken');

// Accounts and sign-in
export const signup = api.endpoint('signup', { normalize: normalizeUser });
export const login = api.endpoint('login', { normalize: normalizeUser });
export const logout = api.endpoint('logout');
export const signupSocial = api.endpoint('signupSocial', { normalize: normalizeUser });
export const forgotPassword = api.endpoint('forgotPassword');
export const recoverPassword = api.endpoint('recoverPassword');
export const validatePasswordCode = api.endpoint('validatePasswordCode', { normalize: normalizeUser });
export const changePassword = api.endpoint('changePassword');
export const checkIfUserExistsApi = api.endpoint('checkIfUserExistsApi');
export const validateReferralCode = api.endpoint('validateReferralCode');
export const deleteAccountApi = api.endpoint('deleteAccount');

// Phone and e-mail verification
export const updateUserPhone = api.endpoint('updateUserPhone');
export const verifyUserPhone = api.endpoint('verifyUserPhone');
export const requestUserCode = api.endpoint('requestUserCode');
export const requestEmailCode = api.endpoint('requestEmailCode');
export const verifyEmail = api.endpoint('verifyEmail');
export const requestAnonCode = api.endpoint('requestAnonCode');
export const validateAnonPhone = api.endpoint('validateAnonPhone');

// Profile and user data
export const updateEmail = api.endpoint('updateEmail');
export const updateLanguage = api.endpoint('updateLanguage');
export const updateCurrency = api.endpoint('updateCurrency');
export const updateUsername = api.endpoint('updateUsername');
export const updateProfile = api.endpoint('updateProfile');
export const getProfile = api.endpoint('getProfile', { normalize: normalizeUser });
export const acceptTerms = api.endpoint('acceptTerms');
export const updateAppDataApi = api.endpoint('updateAppData');
export const getEssentials = api.endpoint('getEssentials');
export const updatePicture = api.endpoint('updatePicture');
export const getHistory = api.endpoint('getHistory', { normalize: normalizeHistory });
export const getScansCompanyData = api.endpoint('getScansCompanyData');
export const updatePreferences = api.endpoint('updatePreferences');
export const getUserTrophies = api.endpoint('getUserTrophies', { normalize: normalizeUserTrophies });
export const getUserRecycleHistory = api.endpoint('getUserRecycleHistory');

// Scans and recycling bag
export const scan = api.endpoint('scan', { normalize: normalizeScan });
export const preScan = api.endpoint('preScan', { normalize: normalizePreScan });
export const preScanMulti = api.endpoint('preScanMulti', { normalize: normalizePreScanMulti });
export const deletePreScan = api.endpoint('deletePreScan');
export const deleteScan = api.endpoint('deleteScan');
export const getPreScans = api.endpoint('getPreScans', { normalize: normalizePreScans });
export const getRecyclingBag = api.endpoint('getRecyclingBag', { normalize: normalizeRecyclingBag });
export const getProductInfo = api.endpoint('getProductInfo', { normalize: normalizeDemoScan });
export const recycleBag = api.endpoint('recycleBag', { normalize: normalizeConfirmPreScans });
export const scanHistoryApi = api.endpoint<ApiEnvelope<HistoryScan>>('scanHistory');

// Stations
export const getStations = api.endpoint('getStations', { normalize: normalizeStations });
export const createStation = api.endpoint('createStation');
export const createStationV2 = api.endpoint('createStationV2');
export const deleteStation = api.endpoint('deleteStation');
export const checkStationStatus = api.endpoint('checkStationStatus');
export const getStationsStatus = api.endpoint('getStationsStatus');
export const updateStation = api.endpoint('updateStation');
export const updateStationPicture = api.endpoint('updateStationPicture');
export const getCloseStations = api.endpoint('getCloseStations', { normalize: normalizeStations });
export const getMyStations = api.endpoint('getMyStations', { normalize: normalizeStations });
export const checkIntoStation = api.endpoint('checkIntoStation');
export const getStationTypes = api.endpoint('getStationTypes', { normalize: normalizeStationTypesInit });
export const getStationType = api.endpoint('getStationType');
export const getRegisterStationInfoScreens = api.endpoint('getRegisterStationInfoScreens', {
  normalize: normalizeRegisterStationInfoScreens,
});
export const getStationStatistics = api.endpoint('getStationStatistics');
export const getStationsInfoApi = api.endpoint('getStationsInfoApi', { normalize: normalizeStationKinds });

// Banks and payout accounts
export const billectaInitAccount = api.endpoint('billectaInitAccount', { normalize: normalizeBillectaInit });
export const billectaGetAccounts = api.endpoint('billectaGetAccounts', { normalize: normalizeBillectaAccounts });
export const getBanks = api.endpoint<ApiEnvelope<Bank[]>>('getBanks', { normalize: normalizeBankAccounts });
export const getBankAccounts = api.endpoint<ApiEnvelope<BankAccount[]>>('getBankAccounts', {
  normalize: normalizeBankAccounts,
});
export const getBankAccount = api.endpoint('getBankAccount');
export const createBankAccount = api.endpoint('createBankAccount');
export const createTrustlyBankAccount = api.endpoint('createTrustlyAccount');
export const updateBankAccount = api.endpoint('updateBankAccount');
export const deleteBankAccount = api.endpoint('deleteBankAccount');
export const getTrustlySelectAccountUrl = api.endpoint('getTrustlySelectAccountUrl');

// Balance and transactions
export const getBalance = api.endpoint('getBalance', { normalize: normalizeBalance });
export const buildTransaction = api.endpoint('buildTransaction');
export const executeTransaction = api.endpoint('executeTransaction');
export const getTransactionQuery = api.endpoint('getTransactionQuery');
export const simpleTransaction = api.endpoint('simpleTransaction', { normalize: normalizeTransaction });

// Charities
export const getCharities = api.endpoint('getCharities', { normalize: normalizeCharities });
export const getCharitiesButtonDetailsApi = api.endpoint<ApiEnvelope<CampaignAnswer>>('getCharitiesButtonDetails');

// Vouchers and redeems
export const getVouchers = api.endpoint('getVouchers', { normalize: normalizeVouchers });
export const getMoneyVouchers = api.endpoint('getMoneyVouchers', { normalize: normalizeVouchers });
export const getVoucherShareURL = api.endpoint<ApiEnvelope<ShareLink | undefined>>('getVoucherShareURL');
export const rollbackShareUrl = api.endpoint('rollbackShareUrl');
export const validateVoucher = api.endpoint('validateVoucher');
export const getRedeems = api.endpoint('getRedeems', { normalize: normalizeRedeems });
export const redeemVoucher = api.endpoint('redeemVoucher', { normalize: normalizeRedeem });
export const markAsDoneRedeem = api.endpoint<ApiEnvelope<{ _id: string }>>('markAsDoneRedeem');
export const updateRedeem = api.endpoint('updateRedeem', { normalize: normalizeRedeem });
export const getNextPossibleRedeems = api.endpoint('getNextPossibleRedeems', {
  normalize: normalizeNextPossibleRedeems,
});
export const getNextPossibleMoneyRedeems = api.endpoint('getNextPossibleMoneyRedeems', {
  normalize: normalizeNextPossibleRedeems,
});
export const getNextPossibleRedeemsReceipts = api.endpoint('getNextPossibleRedeemsReceipts', {
  normalize: normalizeNextPossibleRedeems,
});
export const getNextPossibleRedeemsByType = api.endpoint('getNextPossibleRedeemsByType', {
  normalize: normalizeNextPossibleRedeems,
});

// Receipts
export const getVouchersReceipts = api.endpoint('getVouchersReceipts', { normalize: normalizeVouchers });
export const getUserReceipts = api.endpoint('getUserReceipts', { normalize: normalizeUserReceipts });
export const createReceipt = api.endpoint('createReceipt');
export const deleteReceipt = api.endpoint('deleteReceipt');
export const updateReceiptImage = api.endpoint('updateReceiptImage');
export const commentReceipt = api.endpoint('commentReceipt');
export const deleteVouchersReceipt = api.endpoint('deleteVouchersReceipt');

// Brands, app information and links
export const getBrands = api.endpoint('getBrands', { normalize: normalizeBrands });
export const getApplicationInfo = api.endpoint('getApplicationInfo', { normalize: normalizeAppInfo });
export const getAppCountries = api.endpoint('getAppCountries', { normalize: plainList<CountryListEntry>() });
export const checkDeepLinkApi = api.endpoint('checkDeepLinkApi');

// Problem reports
export const sendProblemReport = api.endpoint('sendProblemReport');
export const updateProblemReportPicture = api.endpoint('updateProblemReportPicture');

// Help content
export const getFAQ = api.endpoint('getFAQ', { normalize: normalizeFAQ });
export const getHelpcenterSwiperData = api.endpoint('getHelpcenterSwiperData', {
  normalize: normalizeHelpcenterSwiperData,
});
export const getGuidesData = api.endpoint('getGuidesData', { normalize: normalizeGuide });

// Trophies and challenges
export const unlockTrophyApi = api.endpoint('unlockTrophy');
export const getTrophyStatusApi = api.endpoint('getTrophyStatus');
export const validateTrophyApi = api.endpoint('validateTrophy');
export const redeemTrophyPrizeApi = api.endpoint('redeemTrophyPrize');
export const likeHideTrophyApi = api.endpoint('likeHideTrophy', { normalize: normalizeUserTrophies });
export const imageChallenageImageUploadApi = api.endpoint('imageChallenageImageUploadApi');

// Notifications and surveys
export const getNotifications = api.endpoint('getNotifications', { normalize: normalizeNotifications });
export const getNotification = api.endpoint('getNotification', { normalize: normalizeNotification });
export const submitSurvey = api.endpoint('submitSurvey');

// Package data
export const getProductCategories = api.endpoint('getProductCategories', { normalize: normalizeProductCategories });
export const getPackageMaterials = api.endpoint('getPackageMaterials', { normalize: normalizePackageMaterials });
export const getPackageTypes = api.endpoint('getPackageTypes', { normalize: normalizePackageTypes });
export const createNewPackage = api.endpoint('createNewPackage');
export const updatePackageImage = api.endpoint('updatePackageImage');
export const createNewPackageV2 = api.endpoint('createNewPackageV2');

// Statistics
export const getImpactData = api.endpoint<ApiEnvelope<CommunityImpact>>('getImpactData');
export const getPersonalImpactApi = analyticsApi.endpoint<ApiEnvelope<PersonalImpact>>('getPersonalImpact');

// Shopping lists
export const addProductManuallyApi = api.endpoint('addProductManually');
export const updateProductApi = api.endpoint('updateProduct');
export const deleteProductApi = api.endpoint('deleteProduct');
export const getShoppingListByIdApi = api.endpoint<ApiEnvelope<ShoppingListRecord>>('getShoppingListById');
export const cleanShoppingListApi = api.endpoint('cleanShoppingList');
export const removeMemberFromShoppingListApi = api.endpoint('removeMemberFromShoppingList');
export const updateShoppingListApi = api.endpoint('updateShoppingList');
export const deleteShoppingListApi = api.endpoint('deleteShoppingList');
export const leaveShoppingListApi = api.endpoint('leaveShoppingList');
export const getAllShoppingListsApi = api.endpoint<ApiEnvelope<ShoppingListRecord>>('getAllShoppingLists');
export const addShoppingListApi = api.endpoint<ApiEnvelope<ShoppingListRecord>>('addShoppingList');
export const getInviteLinkApi = api.endpoint<ApiEnvelope<ShoppingListInviteLink>>('getInviteLink');
export const acceptInviteApi = api.endpoint('acceptInvite');
export const getInviteDetailsApi = api.endpoint<ApiEnvelope<ShoppingListInvitation>>('getInviteDetails');
export const getInviteDetailsByLinkApi = api.endpoint('getInviteDetailsByLink');
export const scanShoppingListProductApi = api.endpoint<ApiEnvelope<{ data: KnownProduct }>>('scanShoppingListProduct');
export const scanShoppingListAddItemApi = api.endpoint('scanShoppingListAddItem');
export const addProductFromHistoryApi = api.endpoint('addProductFromHistoryApi');

// Households
export const getInviteLinkHouseholdApi = api.endpoint<ApiEnvelope<InviteLink>>('getInviteLinkHousehold');
export const getInviteDetailsHouseholdByLinkApi = api.endpoint('getInviteDetailsHouseholdByLink');
export const acceptInviteHouseholdApi = api.endpoint('acceptInviteHousehold');
export const getInviteDetailsForHouseholdApi =
  api.endpoint<ApiEnvelope<HouseholdInvite>>('getInviteDetailsForHousehold');
export const createHouseholdApi = api.endpoint<ApiEnvelope<HouseholdAccount>>('createHouseholdApi');
export const moveHouseholdApi = api.endpoint('moveHouseholdApi');
export const removeGroupMemberApi = api.endpoint('removeGroupMemberApi');
export const deleteBagApi = api.endpoint('deleteBagApi');
export const leaveGroupApi = api.endpoint('leaveGroupApi');
export const updateGroupApi = api.endpoint<ApiEnvelope<HouseholdAccount>>('updateGroupApi');
export const getHouseholdAccountsApi = api.endpoint('getHouseholdAccountsApi', {
  normalize: normalizeHouseholdAccounts,
});
export const getSelectedbagDetailsApi = api.endpoint('getSelectedbagDetailsApi');

// Promotions
export const validateGiftPromoCodeApi = api.endpoint('validateGiftPromoCode');
export const redeemGiftPromoCodeApi = api.endpoint('redeemGiftPromoCodeApi');
