import { EMAIL_VERIFY_SCREENS_MODES, PHONE_VERIFY_SCREENS_MODES as MODES } from '#/core/constants';
import * as routes from '#/core/routes';

const byMode =
  <Route extends string>(routes: Record<string, Route>, otherwise: Route) =>
  (mode = '') =>
    routes[mode] ?? otherwise;

/** Where the code is typed, by the flow that has asked for the phone's verification. */
export const phoneCodeRoute = byMode(
  {
    [MODES.VOUCHERS]: routes.VOUCHERS_PHONE_VERIFY_CODE,
    [MODES.REDEEM_MONEY]: routes.REDEEM_MONEY_PHONE_VERIFY_CODE,
    [MODES.DONATION]: routes.DONATION_PHONE_VERIFY_CODE,
    [MODES.COUPONS]: routes.DONATION_PHONE_VERIFY_CODE,
  },
  routes.PHONE_VERIFY_CODE,
);

/** Where that flow goes on. */
export const phoneReturnRoute = byMode(
  {
    [MODES.VOUCHERS]: routes.VOUCHER,
    [MODES.REDEEM_MONEY]: routes.BANK_ACCOUNTS,
    [MODES.MONEY_VOUCHER]: routes.MONEY_VOUCHERS,
    [MODES.DONATION]: routes.DONATIONS,
    [MODES.BALANCE]: routes.BALANCE,
    [MODES.COUPONS]: routes.VOUCHERS_BRANDS_LIST,
    [MODES.RECEIPTS]: routes.RECEIPTS_BRANDS_LIST,
    [MODES.TRANSFER_POINTS]: routes.TRANSFER_COINS,
    [MODES.TRANSFER_MONEY]: routes.TRANSFER_CASH,
    [MODES.SETTINGS]: routes.PROFILE,
  },
  routes.APP,
);

export const emailReturnRoute = byMode(EMAIL_VERIFY_SCREENS_MODES, routes.APP);
