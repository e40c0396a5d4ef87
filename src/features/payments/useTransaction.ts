import { useStore } from 'react-redux';
import { findKey } from '#/api/lostAnswers/outcome/sentBefore';
import type { RootState } from '#/app/reducers';
import { useSelect } from '#/core/store/useSelect';
import { selectAccountId, selectBalanceId } from '#/features/balance/balanceSelectors';
import { useRequest } from '#/ui/useRequest';
import { paidNotice } from './paidNotice';
import { toSentPayment, toTypedPayment } from './toSentPayment';
import type { OwnBalance, TransactionData } from './TransactionData';
import { isInProgress } from './transactionSelectors';
import { TransactionActions } from './transactionSlice';

export type Payment = Omit<TransactionData, 'source'> & {
  /** Called when it is paid, wherever the user is by then. */
  onPaid?: (paid: TransactionData) => unknown;
};

/** Pays from the user's balance. `run` gives the record as it was sent. */
export function useTransaction() {
  const { getState } = useStore<RootState>();
  const source: OwnBalance = { balance_id: useSelect(selectBalanceId), account_id: useSelect(selectAccountId) };
  const transaction = useRequest(TransactionActions.run, ({ value }) => paidNotice(value, getState()));
  const run = ({ onPaid, ...payment }: Payment) => transaction.run({ source, ...payment }, onPaid);

  /** Of the same payment, as long as it isn't known what has become of it. */
  const findLostKey = ({ onPaid: _onPaid, ...payment }: Payment) => {
    const sent = toSentPayment({ source, ...payment }, getState());
    return findKey('simpleTransaction', { typed: toTypedPayment(sent, getState()) });
  };

  // Also while a payment runs that another form has sent.
  return { source, isRunning: useSelect(isInProgress), run, findLostKey };
}
