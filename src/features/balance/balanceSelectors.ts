import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';
import { shared } from '#/core/store/shared';
import { selectCurrencySymbol, selectUserExchangeRate } from '#/core/user/userSelectors';
import { roundTwoDecimals } from '#/ui/theme/scaling';

export const selectRoot = () => (state: RootState) => state.balance;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const isInProgress = createPropertySelector('inProgress');
export const inRefresh = createPropertySelector('inRefresh');
export const selectError = createPropertySelector('error');
export const selectIsNeedUpdate = createPropertySelector('isNeedUpdate');
export const selectIsRedDotOnRewardsTab = createPropertySelector('isRedDotOnRewardsTab');
export const selectTrustlyInProgress = createPropertySelector('trustly_sa_in_progress');
export const selectTrustlyWait = createPropertySelector('trustlyWait');
export const selectLastBrazeBalanceData = createPropertySelector('lastBrazeBalanceData');

// Payments name their source by these
export const selectBalanceId = createPropertySelector('balanceId');
export const selectAccountId = createPropertySelector('accountId');

export const selectCash = createPropertySelector('cash');
export const selectPoints = createPropertySelector('points');
/** How many Coins a price lacks. While the balance isn't known, only the service can tell. */
export const selectMissingCoins =
  (price = 0) =>
  (state: RootState) =>
    selectBalanceId()(state) ? Math.max(price - selectPoints()(state), 0) : 0;
export const selectCurrentUserXp = createPropertySelector('currentUserXp');
export const selectPendingCO2 = createPropertySelector('pendingCO2');
export const selectPendingCash = createPropertySelector('pendingCash');
export const selectPendingPoints = createPropertySelector('pendingPoints');
export const selectPendingTreasure = createPropertySelector('treasure');
export const selectBonuses = createPropertySelector('bonuses');
export const selectMoneyVouchersAvailableLimit = createPropertySelector('moneyVouchersAvailableLimit');

// Running totals
export const selectDonations = createPropertySelector('donations');
export const selectRedeems = createPropertySelector('redeems');
export const selectScans = createPropertySelector('scans');
export const selectInvitedAmount = createPropertySelector('referral');
export const selectTransfers = createPropertySelector('transfers');
export const selectTransferredCoins = createPropertySelector('transferredCoins');
export const selectTransferredCash = createPropertySelector('transferredCash');
export const selectVouchers = createPropertySelector('vouchers');
export const selectReceiptVouchers = createPropertySelector('receipt_vouchers');
export const selectPrivateStations = createPropertySelector('privateStations');
export const selectPublicStations = createPropertySelector('publicStations');

/** Saved carbon dioxide in whole grams. */
export const selectCo2 = shared(() => createSelector([createPropertySelector('co2')()], Math.round));
export const selectGrams = selectCo2;

/** What the saved carbon dioxide equals in everyday life. */
const carbonStat = (gramsPerUnit: number) =>
  shared(() => createSelector([selectCo2()], (grams) => roundTwoDecimals(grams / gramsPerUnit)));

/** Days that a bulb of 40 W is on. */
export const selectCarbonStatLamp = carbonStat(350);
/** Minutes. */
export const selectCarbonStatHairDrying = carbonStat(25);
export const selectCarbonStatBottles = carbonStat(80);
/** Minutes. */
export const selectCarbonStatVacuuming = carbonStat(80);
/** Minutes. */
export const selectCarbonStatShowering = carbonStat(150);
/** Kilometres. */
export const selectCarbonStatCar = carbonStat(140);

type Write = typeof ExchangeCurrencyHelper.CurrencyWithMoney;

/** Without fractions of a cent: no form takes more than this. */
const writeSpendable: Write = (cash, rate, currency) =>
  cash && (ExchangeCurrencyHelper.baseCurrencyConversionAndFormatting(cash, rate, currency) || null);

/** An amount written in the user's money; nothing is the number 0. */
const converted = (field: 'cash' | 'donations' | 'redeems', write?: Write) =>
  shared(() =>
    createSelector(
      [createPropertySelector(field)(), selectUserExchangeRate(), selectCurrencySymbol()],
      write ?? ExchangeCurrencyHelper.CurrencyWithMoney,
    ),
  );

export const selectConvertedBalanceAmount = converted('cash', writeSpendable);
export const selectConvertedDonationsAmount = converted('donations');
export const selectConvertedRedeemedAmount = converted('redeems');
