import type { Answer } from '../rest/Api';
import { type ItemAnswer, type RecordOf } from './normalizer';
import { toDate } from './serverTime';
import { decodeUnverified } from './decodeUnverified';

/** Totals that keep the service's names. */
type Totals = {
  /** In the service's base currency. */
  cash: number;
  points: number;
  /** Grams. */
  co2: number;
  scans: number;
  redeems: number;
  donations: number;
  transfers: number;
  vouchers?: number;
  receipt_vouchers?: number;
};

type Bonuses = { countLeft?: number; allowDateScan?: string };

type SignedBalance = Totals & {
  pk_balance_id: number;
  pk_accounts_id: number;
  timestamp_created: string;
  timestamp_modified: string;
  transferred_cash?: number;
  transferred_coins?: number;
  donated_coins?: number;
  private_stations: number;
  public_stations: number;
  pending_co2: number;
  pending_cash: number;
  pending_points: number;
  pending_connected_points?: number;
  pending_treasure?: number;
  /** Treasures that wait to be opened. */
  treasure?: number;
  /** Friends who joined through the user's invitation. */
  referral?: number;
  money_voucher_exchange_limit?: number;
  xp: number;
  currency?: string;
};

function toBalance(signed: SignedBalance, { countLeft, allowDateScan }: Bonuses) {
  const {
    pk_balance_id,
    pk_accounts_id,
    timestamp_created,
    timestamp_modified,
    transferred_cash,
    transferred_coins,
    donated_coins,
    private_stations,
    public_stations,
    pending_co2,
    pending_cash,
    pending_points,
    pending_connected_points: _connected,
    pending_treasure: _pending,
    treasure,
    referral,
    money_voucher_exchange_limit,
    xp,
    currency: _currency,
    ...totals
  } = signed;
  return {
    ...totals,
    balanceId: pk_balance_id,
    accountId: pk_accounts_id,
    timestampCreated: toDate(timestamp_created),
    timestampModified: toDate(timestamp_modified),
    transferredCash: transferred_cash,
    transferredCoins: transferred_coins,
    donatedPoints: donated_coins,
    privateStations: private_stations,
    publicStations: public_stations,
    pendingCO2: pending_co2,
    pendingCash: pending_cash,
    pendingPoints: pending_points,
    treasure,
    pendingTreasure: treasure,
    referral,
    bonuses: { countLeft, allowDateScan },
    moneyVouchersAvailableLimit: money_voucher_exchange_limit,
    currentUserXp: xp,
  };
}

export type Balance = RecordOf<typeof toBalance>;

export const normalizeBalance = (body: ItemAnswer<string> & { bonuses?: Bonuses }): Answer<Balance> => ({
  ...body,
  result: toBalance(decodeUnverified(body.result), body.bonuses ?? {}),
});
