import { CURRENCY_TYPES, EMAIL_VERIFY_SCREENS_TYPES, PHONE_VERIFY_SCREENS_MODES } from '#/core/constants';
import { useSelect } from '#/core/store/useSelect';
import { atLeast } from '#/features/balance/amountRules';
import { selectCash } from '#/features/balance/balanceSelectors';
import { CashAmountHint } from '#/features/balance/components/CashAmountHint';
import { NEED_VERIFY_DESCRIPTION_MODES } from '#/features/balance/components/NeedVerifyBlock';
import { useMinimum, useMoney } from '#/features/balance/useMoney';
import messages from '#/i18n/messages';
import { TransferForm } from '../components/TransferForm';

const MODES = {
  description: NEED_VERIFY_DESCRIPTION_MODES.SEND_MONEY,
  email: EMAIL_VERIFY_SCREENS_TYPES.TRANSFER_MONEY,
  phone: PHONE_VERIFY_SCREENS_MODES.TRANSFER_MONEY,
};

/** In the base currency: what the first whole cent is worth that may be sent. */
function useTransferMinimum() {
  const money = useMoney();
  return money.toBase(money.fromBaseRoundedUp(useMinimum('BALANCE_TRANSFER_CASH_MIN')));
}

const Hint = () => <CashAmountHint minimum={useTransferMinimum()} />;

/** Sends money. */
export function VyTransfers() {
  const money = useMoney();
  const cash = useSelect(selectCash);
  const minimum = useTransferMinimum();

  return (
    <TransferForm
      field="amountCash"
      currencyType={CURRENCY_TYPES.CASH}
      balance={money.hasRate ? money.fromBaseRoundedDown(cash) : NaN}
      minimum={atLeast(money.fromBase(minimum), messages.app.form.error.amount.cash.amountTooLow)}
      Hint={Hint}
      format={money.format}
      toValue={(amount) => ({ cash: money.toBaseWithinBalance(amount), points: 0 })}
      modes={MODES}
    />
  );
}
