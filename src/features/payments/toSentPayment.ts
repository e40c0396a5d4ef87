import type { RootState } from '#/app/reducers';
import { selectCountryCode } from '#/core/appSettings/appSettingsSelectors';
import { ExchangeCurrencyHelper } from '#/core/money/ExchangeCurrencyHelper';
import { selectUserExchangeRate } from '#/core/user/userSelectors';
import { deviceInfo } from '#/services/deviceInfo';
import type { TransactionData } from './TransactionData';

/** A payment as it is signed. */
export function toSentPayment(payment: TransactionData, state: RootState): TransactionData {
  const country_code = selectCountryCode()(state);
  return { ...payment, value: { ...payment?.value, deviceUID: deviceInfo.deviceUID, country_code } };
}

/** The same as the user has typed it: the rate may be another one when they send it again. */
export function toTypedPayment(sent: TransactionData, state: RootState): TransactionData {
  const rate = selectUserExchangeRate()(state) ?? 1;
  const cash = ExchangeCurrencyHelper.baseCurrencyToMoney(sent.value.cash, rate, true);
  return { ...sent, value: { ...sent.value, cash } };
}
