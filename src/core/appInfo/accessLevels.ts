import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { shared } from '../store/shared';
import type { AccessLevels } from './AppInfoRecord';
import { checkAccess } from './checkAccess';

type UserId = number | null | undefined;

const NO_LEVELS: AccessLevels = {};

/** Reads the levels of the market in force, for the signed-in user. A memo would outlive a level's last day. */
const fromLevels =
  <Value>(read: (levels: AccessLevels, userId: UserId) => Value) =>
  () =>
  ({ appInfo: { appInfo }, user }: RootState) =>
    read(appInfo.accessLevels ?? NO_LEVELS, user.id);

const flag = (id: string) => fromLevels((levels) => checkAccess(levels[id]));
const userFlag = (...ids: string[]) =>
  fromLevels((levels, userId) => ids.every((id) => checkAccess(levels[id], userId)));
const betaFlag = (id: string) => fromLevels((levels) => levels[id]?.show_beta_flag === true);

// Rewards store, money and payments
export const selectIsShowVouchers = flag('SHOW_VOUCHERS');
export const selectIsShowReceipts = flag('SHOW_CASHBACK');
export const selectIsShowDonation = flag('SHOW_DONATION');
export const selectIsShowPartners = flag('SHOW_PARTNERS');
export const selectIsShowChallenges = flag('SHOW_CHALLENGES');
export const selectIsShowRedeemMoney = flag('SHOW_REDEEM_MONEY');
export const selectIsShowRedeemMoneyInStore = flag('SHOW_MANUAL_REDEEM_MONEY_STORE');
export const selectIsShowRedeemMoneyTrustly = flag('SHOW_TRUSTLY_REDEEM_MONEY');
export const selectIsShowRedeemMoneyPaypal = flag('SHOW_PAYPAL_REDEEM_MONEY');
export const selectIsShowBankAccountManuallyAdd = flag('SHOW_BANK_ACCOUNT_MANUALLY_ADD');
export const selectIsShowBankAccountManuallyAddTrustly = flag('SHOW_BANK_ACCOUNT_MANUALLY_ADD_TRUSTLY');
export const selectShouldShowDonationCampaign = flag('SHOW_DONATION_CAMPAIGN');
export const selectIsShowBrazeContentCardRewards = flag('SHOW_CONTENT_CARD_REWARDS');
export const selectIsShowTransferCoins = flag('SHOW_TRANSFER_COINS');
export const selectIsShowTransferMoney = flag('SHOW_TRANSFER_MONEY');

/** Prizes in money in place of money vouchers, for the users whom all three rules take in. */
export const selectIsMoneyChallenge = userFlag(
  'MONEY_CHALLENGE_USER_END_WITH',
  'MONEY_CHALLENGE_USER_GTE',
  'MONEY_CHALLENGE_USER_LTE',
);
const selectHasMoneyVouchers = flag('SHOW_MONEY_VOUCHERS');
export const selectIsShowMoneyVoucher = shared(() =>
  createSelector(
    [selectHasMoneyVouchers(), selectIsMoneyChallenge()],
    (hasMoneyVouchers, isMoneyChallenge) => hasMoneyVouchers && !isMoneyChallenge,
  ),
);

/** The ids of the tabs that come first in the rewards store; the last level that names any wins. */
export const selectRewardPageOrder = shared(() =>
  createSelector([fromLevels((levels) => levels)()], (levels) =>
    Object.values(levels).reduce<string[]>(
      (order, { type, extra }) => (type === 'reward_page_tab_order' && extra?.reward_page_tab_order) || order,
      [],
    ),
  ),
);

// Amounts
export const selectIsShowCash = flag('SHOW_CASH');
export const selectIsShowPoints = flag('SHOW_POINTS');
export const selectIsPendingPoints = flag('SHOW_PENDING_POINTS');
export const selectIsHideXpVisibility = flag('HIDE_XP_VISIBILITY');

// Gamification
export const selectIsShowMissions = flag('SHOW_MISSIONS');
export const selectIsShowStreaks = flag('SHOW_STREAKS');
export const selectIsShowLottery = flag('SHOW_LOTTERY');
export const selectIsHideJourneyTab = flag('HIDE_JOURNEY_TAB');
export const selectStreaksBlock = flag('SHOW_STREAK_BLOCK');

// Scanner and product cards
export const selectIsShowBarcodelessMode = flag('SHOW_BARCODELESS_MODE');
export const selectBarcodelessUserHasAccess = userFlag('BARCODELESS_USER_ACCESS');
export const selectIsDefaultScannerTimeout = flag('SET_DEFAULT_SCANNER_TIMEOUT');
export const selectIsShowPackageSurvey = flag('SHOW_PACKAGE_SURVEY');
export const selectIsShowSponsored = flag('SHOW_SPONSORED_BLOCK');
export const selectIsPackageCampaign = flag('PACKAGE_CAMPAIGN');
export const selectIsShowHouseholdModal = flag('SHOW_HOUSEHOLD_MODAL');
export const selectIsShowBrazeContentCardScanner = flag('SHOW_CONTENT_CARD_SCANNER');
export const selectShowShoppingListInProductCard = flag('SHOW_SHOPPING_LIST_IN_PRODUCT_CARD');
export const selectIsShowPreScan = flag('SHOW_PRE_SCAN');
export const selectIsControlScanDisabled = flag('DISABLE_CONTROL_SCAN');
export const selectRecycleNowUserGte = userFlag('RECYCLE_NOW_AB_USER_GTE');
export const selectRecycleNowUserID = userFlag('RECYCLE_NOW_AB_USER_ENDS_WITH_ID');
export const selectIsShowDragRecyclingFlow = userFlag(
  'DRAG_RECYCLING_USERID_END_WITH',
  'DRAG_RECYCLING_USERID_END_GTE',
);
export const selectIsVisionCamera = () => () => true;

/** Photo mode: one of its two levels is enough, but each one that exists must let the user in. */
export const selectIsShowBarcodeless = fromLevels(
  ({ SHOW_BARCODELESS_MODE: mode, BARCODELESS_USER_ACCESS: access }, userId) =>
    Boolean(mode || access) && (!mode || checkAccess(mode)) && (!access || checkAccess(access, userId)),
);

// Stations
export const selectIsShowCreateStationOnMap = flag('SHOW_CREATE_STATION_ON_MAP');
export const selectIsAIBasedBinCreation = flag('AI_BASED_BIN_CREATION');
export const selectMLStationReview = flag('ML_STATION_REVIEW');
export const selectMLStationReviewAutomatic = flag('ML_STATION_REVIEW_AUTOMATIC');
export const selectIsShowCreateStation = flag('SHOW_CREATE_STATION');

// Market, dashboard and profile
export const selectIsGlobalMarket = flag('IS_GLOBAL_MARKET');
export const selectShowReferral = flag('SHOW_REFERRAL');
export const selectShowRateModalAccess = flag('SHOW_RATE_MODAL');
export const selectIsShowFTIBlock = flag('SHOW_FTI_BLOCK');
export const selectIsShowBrazeContentCardDashboard = flag('SHOW_CONTENT_CARD_DASHBOARD');
export const selectIsOnboardingContentCardShow = flag('SHOW_CONTENT_CARD_ONBOARDING');
export const selectShowImpactWidgets = flag('SHOW_IMPACT_WIDGETS');
export const selectIsShowZespriBlock = flag('SHOW_ZESPRI_CARD_ON_PROFILE');
export const selectShowNewsModalAccess = flag('SHOW_NEWS_MODAL');
export const selectShowFAQAccess = flag('SHOW_FAQ');
export const selectShowShoppingList = flag('SHOW_SHOPPING_LIST');
export const selectIsStaplerIntegrationEnabled = flag('IS_STEPLER_INTEGRATION_ENABLED');
export const selectIsTestGrpcCall = flag('TEST_GRPC_CALL');

/** The referral campaign itself, with its end, limit and reward. */
export const selectAccessLevelReferral = fromLevels((levels) => levels.SHOW_REFERRAL);

export const selectIsAppVersionMatches = fromLevels(
  ({ APP_VERSION_GTE: from, APP_VERSION_LTE: to }) => (!from || checkAccess(from)) && (!to || checkAccess(to)),
);

// Beta badges
export const selectIsShowBetaCashback = betaFlag('SHOW_CASHBACK');
export const selectIsShowBetaDonationCampaign = betaFlag('SHOW_DONATION_CAMPAIGN');
export const selectIsShowBetaHousehold = betaFlag('SHOW_HOUSEHOLD');
export const selectIsShowBetaImpact = betaFlag('SHOW_IMPACT');
