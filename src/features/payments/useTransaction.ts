import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { useSelect } from '#/core/store/useSelect';
import { createUUID } from '#/core/text/createUUID';
import { Cancelled } from '#/core/workflow/Cancelled';
import { selectAccountId, selectBalanceId } from '#/features/balance/balanceSelectors';
import { UNCONFIRMED, type OwnBalance, type TransactionData } from './TransactionData';
import { isInProgress } from './transactionSelectors';
import { TransactionActions } from './transactionSlice';

export type Payment = Omit<TransactionData, 'source'>;

/** Pays from the user's balance. `run` gives the record as it was sent, or rejects with the refusal. */
export function useTransaction() {
  const dispatch = useDispatch();
  const isRunning = useSelect(isInProgress);
  const source: OwnBalance = { balance_id: useSelect(selectBalanceId), account_id: useSelect(selectAccountId) };
  const isOpen = useRef(false);
  /** The ids of payments that may have gone through. Sent again from this screen, each is still the same payment. */
  const unconfirmed = useRef(new Map<string, string>());

  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  const run = ({ target, value }: Payment) =>
    new Promise<TransactionData>((resolve, reject) => {
      // The system's alert outlives the screen that asked, and even its user's session.
      if (!isOpen.current) return reject(new Cancelled());

      const payment = JSON.stringify({ target, value });
      const paymentId = unconfirmed.current.get(payment) ?? createUUID();

      const succeed = (paid: TransactionData) => {
        unconfirmed.current.delete(payment);
        resolve(paid);
      };
      const fail = (refusal: unknown) => {
        if (readRefusal(refusal).code === UNCONFIRMED) unconfirmed.current.set(payment, paymentId);
        if (!isOpen.current) tellRefusal(dispatch)(refusal);
        reject(refusal);
      };
      dispatch(TransactionActions.run({ source, target, value }, succeed, fail, paymentId));
    });

  return { source, isRunning, run };
}
