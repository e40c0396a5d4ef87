import { AppConfig } from '#/core/config/AppConfig';
import { EMAIL_VERIFY_SCREENS_TYPES } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { EMAIL_VERIFY_SCREEN } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { isEmailVerified } from '#/core/user/userSelectors';
import { atLeast, withinBalance } from '#/features/balance/amountRules';
import { selectCash } from '#/features/balance/balanceSelectors';
import { useBalanceBeforePayment } from '#/features/balance/useBalanceBeforePayment';
import { useMinimum, useMoney, type Amount } from '#/features/balance/useMoney';
import { selectBankAccounts } from '#/features/bankAccounts/bankAccountsSelectors';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { createValidator } from '#/ui/form/createValidator';
import { getFeeUsedAmount, useServiceFee } from './serviceFee';
import { transactionType } from './TransactionData';
import { usePayment } from './usePayment';

const { app } = messages;

export type WithdrawalValues = { /** The payout account's id. */ target?: number; amount: Amount };

function typeFor(accountType: string) {
  if (accountType === 'trustly') return transactionType.REDEEMS_TRUSTLY;
  return accountType === 'paypal' ? transactionType.REDEEMS_PAYPAL : transactionType.REDEEMS;
}

/** In the base currency; NaN while the fee isn't known. */
export const useWithdrawalMinimum = () => Math.max(useServiceFee(), useMinimum('BALANCE_REDEEM_CASH_MIN'));

/** The rules of the withdrawal form, and its submission. */
export function useWithdrawal() {
  const text = useText();
  const money = useMoney();
  const { pay, source, isRunning } = usePayment();
  const accounts = useSelect(selectBankAccounts);
  const hasEmail = useSelect(isEmailVerified);
  const balance = useBalanceBeforePayment(money.fromBaseRoundedDown(useSelect(selectCash)), isRunning);
  const minimum = money.fromBaseRoundedDown(useWithdrawalMinimum());
  const fee = useServiceFee();
  const isKnown = money.hasRate && !Number.isNaN(fee);

  const getBankAccountDataById = (id?: number) => accounts.find((account) => account.id === id);
  const afterFee = (amount: Amount) =>
    getFeeUsedAmount(amount, money.fromBase(AppConfig.WITHDRAW_SERVICE_FEE_MIN_VALUE), money.fromBaseRounded(fee));

  const validate = createValidator({
    // Another phone may have removed the account.
    target: [{ validator: ({ value }) => accounts.some(({ id }) => id === value) }],
    amount: isKnown ? [atLeast(minimum, app.form.error.amount.cash.amountTooLow), withinBalance(balance)] : [],
  });

  function handleSubmit({ amount, target }: WithdrawalValues) {
    if (!hasEmail) return navigate(EMAIL_VERIFY_SCREEN, { mode: EMAIL_VERIFY_SCREENS_TYPES.REDEEM_MONEY });
    const account = getBankAccountDataById(target);
    if (!account || !isKnown) return;

    const { finalAmount, withFee } = afterFee(amount);
    const type = typeFor(account.type);
    // The whole amount leaves the balance; the service keeps its fee out of it.
    const cash = money.toBaseWithinBalance(amount);
    return pay({
      amount,
      balance,
      question: { message: text(app.redeems.confirm.desc, { cash: money.format(finalAmount), name: account.name }) },
      target: source,
      value: { account_id: account.id, cash: -cash, points: 0, type },
      party: { bankAccountData: account },
      onPaid: (transactionData) =>
        AnalyticsService.sendEvent(ANALYTICS_EVENTS.REDEEM_SUCCESS, {
          type,
          withFee,
          transactionData,
          bankData: account,
          cash,
        }),
    });
  }

  return { accounts, fee, isKnown, isRunning, getBankAccountDataById, afterFee, validate, handleSubmit };
}
