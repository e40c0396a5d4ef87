import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { CURRENCY_TYPES, EMAIL_VERIFY_SCREENS_TYPES, PHONE_VERIFY_SCREENS_MODES } from '#/core/constants';
import { useSelect } from '#/core/store/useSelect';
import { atLeast } from '#/features/balance/amountRules';
import { selectPoints } from '#/features/balance/balanceSelectors';
import { HeaderRightBalance } from '#/features/balance/components/HeaderRightBalance';
import { MaximalAmounts } from '#/features/balance/components/MaximalAmounts';
import { NEED_VERIFY_DESCRIPTION_MODES } from '#/features/balance/components/NeedVerifyBlock';
import { useMinimum } from '#/features/balance/useMoney';
import messages, { useText } from '#/i18n/messages';
import { TransferForm } from '../components/TransferForm';

const { form, transfers } = messages.app;

const MODES = {
  description: NEED_VERIFY_DESCRIPTION_MODES.SEND_POINTS,
  email: EMAIL_VERIFY_SCREENS_TYPES.TRANSFER_POINTS,
  phone: PHONE_VERIFY_SCREENS_MODES.TRANSFER_POINTS,
};

const Hint = () => (
  <MaximalAmounts currencyType={CURRENCY_TYPES.COINS} minValue={useMinimum('BALANCE_TRANSFER_COINS_MIN')} />
);

/** Sends Coins. */
export function VyTransfers() {
  const text = useText();
  const navigation = useNavigation();
  const balance = useSelect(selectPoints);
  const minimum = useMinimum('BALANCE_TRANSFER_COINS_MIN');

  useLayoutEffect(() => navigation.setOptions({ headerRight: () => <HeaderRightBalance /> }), [navigation]);

  return (
    <TransferForm
      field="amountCoins"
      currencyType={CURRENCY_TYPES.COINS}
      balance={balance}
      minimum={atLeast(minimum, form.error.amount.coins.amountTooLow)}
      Hint={Hint}
      format={(coins) => text(transfers.alerts.confirm.text2, { coins })}
      toValue={(points) => ({ cash: 0, points })}
      modes={MODES}
    />
  );
}
