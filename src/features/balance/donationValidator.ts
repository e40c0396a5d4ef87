import { balanceMinimums } from '#/core/limits';
import messages from '#/i18n/messages';
import { createValidator } from '#/ui/form/createValidator';
import { atLeast, withinBalance } from './amountRules';

export const EXCEED_THE_LIMIT = 'EXCEED_THE_LIMIT';

/** The minimum counts in the user's money as it stands. Too much has no text: the card changes its colour. */
export const validateDonation = createValidator<{ balanceCash: number }>((_values, { balanceCash }) => ({
  amount: [
    atLeast(balanceMinimums.BALANCE_DONATION_CASH_MIN, messages.app.form.error.amount.cash.amountTooLow),
    { ...withinBalance(balanceCash), message: undefined },
  ],
}));
