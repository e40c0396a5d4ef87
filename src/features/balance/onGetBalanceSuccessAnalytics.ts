import { put, select } from 'typed-redux-saga';
import type { Balance } from '#/api/records/balance';
import { debugLogger } from '#/services/analytics/debugLogger';
import { MixpanelService } from '#/services/analytics/MixpanelService';
import { BrazeAnalyticService } from '#/services/marketing/BrazeAnalyticService';
import { selectLastBrazeBalanceData } from './balanceSelectors';
import { BalanceActions } from './balanceSlice';

/** What marketing automation knows of the balance. */
const marketingProperties = (balance: Balance) => ({
  totalCo2: balance.co2,
  totalScans: balance.scans,
  totalRedeems: balance.redeems,
  totalDonations: balance.donations,
  totalTransfers: balance.transfers,
  totalVouchers: balance.vouchers,
  balanceCash: balance.cash,
  balancePoints: balance.points,
  transferredCoins: balance.transferredCoins,
  privateStations: balance.privateStations,
  publicStations: balance.publicStations,
});

/** What product analytics knows besides. */
const productProperties = (balance: Balance) => ({
  accountCreated: balance.timestampCreated,
  lastActiveDateTobrin: new Date(),
  moneyVouchersAvailableLimit: balance.moneyVouchersAvailableLimit,
  pendingCO2: balance.pendingCO2,
  pendingCash: balance.pendingCash,
  pendingPoints: balance.pendingPoints,
  referral: balance.referral,
  donatedPoints: balance.donatedPoints,
});

/** Keeps the user's profiles in step with the balance. Marketing automation is told only what has changed. */
export function* onGetBalanceSuccessAnalytics(balance: Balance) {
  try {
    const properties = marketingProperties(balance);
    MixpanelService.setUserProperty({ ...properties, ...productProperties(balance) });

    const last = yield* select(selectLastBrazeBalanceData());
    const changes = Object.entries(properties).filter(([key, value]) => !last || value !== last[key]);
    if (!changes.length) return;
    BrazeAnalyticService.setUserProperties(changes.map(([key, value]) => ({ key, value })));
    yield* put(BalanceActions.setLastBrazeBalanceData(properties));
  } catch (error) {
    debugLogger.error(error);
  }
}
