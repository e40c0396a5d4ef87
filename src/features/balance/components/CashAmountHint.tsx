import { CURRENCY_TYPES } from '#/core/constants';
import { CurrencyExchanger, EXCHANGE_TYPES } from './CurrencyExchanger';
import { MaximalAmounts } from './MaximalAmounts';

/** The hint of a field for money, whose minimum is given in the base currency. */
export const CashAmountHint = ({ minimum }: { minimum: number }) => (
  <CurrencyExchanger value={minimum} get={EXCHANGE_TYPES.MONEY} fixed>
    {({ convertedValue }) => <MaximalAmounts currencyType={CURRENCY_TYPES.CASH} minValue={convertedValue} />}
  </CurrencyExchanger>
);
