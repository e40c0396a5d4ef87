import { EMAIL_VERIFY_SCREENS_MODES, PHONE_VERIFY_SCREENS_MODES as MODES } from '#/core/constants';
import {
  APP,
  BALANCE,
  BANK_ACCOUNTS,
  DONATION_PHONE_VERIFY_CODE,
  DONATIONS,
  MONEY_VOUCHERS,
  PHONE_VERIFY_CODE,
  PROFILE,
  RECEIPTS_BRANDS_LIST,
  REDEEM_MONEY_PHONE_VERIFY_CODE,
  TRANSFER_CASH,
  TRANSFER_COINS,
  VOUCHER,
  VOUCHERS_BRANDS_LIST,
  VOUCHERS_PHONE_VERIFY_CODE,
} from '#/core/routes';

const byMode =
  <Route extends string>(routes: Record<string, Route>, otherwise: Route) =>
  (mode = '') =>
    routes[mode] ?? otherwise;

/** Where the code is typed, by the flow that has asked for the phone's verification. */
export const phoneCodeRoute = byMode(
  {
    [MODES.VOUCHERS]: VOUCHERS_PHONE_VERIFY_CODE,
    [MODES.REDEEM_MONEY]: REDEEM_MONEY_PHONE_VERIFY_CODE,
    [MODES.DONATION]: DONATION_PHONE_VERIFY_CODE,
    [MODES.COUPONS]: DONATION_PHONE_VERIFY_CODE,
  },
  PHONE_VERIFY_CODE,
);

/** Where that flow goes on. */
export const phoneReturnRoute = byMode(
  {
    [MODES.VOUCHERS]: VOUCHER,
    [MODES.REDEEM_MONEY]: BANK_ACCOUNTS,
    [MODES.MONEY_VOUCHER]: MONEY_VOUCHERS,
    [MODES.DONATION]: DONATIONS,
    [MODES.BALANCE]: BALANCE,
    [MODES.COUPONS]: VOUCHERS_BRANDS_LIST,
    [MODES.RECEIPTS]: RECEIPTS_BRANDS_LIST,
    [MODES.TRANSFER_POINTS]: TRANSFER_COINS,
    [MODES.TRANSFER_MONEY]: TRANSFER_CASH,
    [MODES.SETTINGS]: PROFILE,
  },
  APP,
);

export const emailReturnRoute = byMode(EMAIL_VERIFY_SCREENS_MODES, APP);
