import { balanceMinimums, setBalanceMinimums } from './limits';

const defaults = {
  BALANCE_TRANSFER_COINS_MIN: 1,
  BALANCE_TRANSFER_CASH_MIN: 20,
  BALANCE_REDEEM_CASH_MIN: 20,
  BALANCE_DONATION_CASH_MIN: 1,
};

test('the balance minimums are always numbers', () => {
  expect(balanceMinimums).toEqual(defaults);
  setBalanceMinimums({ BALANCE_TRANSFER_COINS_MIN: 0, BALANCE_REDEEM_CASH_MIN: '50' });
  expect(balanceMinimums).toEqual({ ...defaults, BALANCE_TRANSFER_COINS_MIN: 0, BALANCE_REDEEM_CASH_MIN: 50 });
  setBalanceMinimums({ BALANCE_TRANSFER_CASH_MIN: null, BALANCE_REDEEM_CASH_MIN: 'fifty' });
  expect(balanceMinimums).toEqual(defaults);
});
