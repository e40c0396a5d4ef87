import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { useSelect } from '#/core/store/useSelect';
import { Cancelled } from '#/core/workflow/Cancelled';
import { selectAccountId, selectBalanceId } from '#/features/balance/balanceSelectors';
import type { OwnBalance, TransactionData } from './TransactionData';
import { isInProgress } from './transactionSelectors';
import { TransactionActions } from './transactionSlice';

export type Payment = Omit<TransactionData, 'source'>;

/** Pays from the user's balance. `run` gives the record as it was sent, or rejects with the refusal. */
export function useTransaction() {
  const dispatch = useDispatch();
  const isRunning = useSelect(isInProgress);
  const source: OwnBalance = { balance_id: useSelect(selectBalanceId), account_id: useSelect(selectAccountId) };
  const isOpen = useRef(false);

  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  const run = ({ target, value }: Payment) =>
    new Promise<TransactionData>((resolve, reject) => {
      // The system's alert outlives the screen that asked, and even its user's session.
      if (!isOpen.current) return reject(new Cancelled());

      const fail = (refusal: unknown) => {
        const { message } = readRefusal(refusal);
        if (message && !isOpen.current) {
          dispatch(AppNotificationActions.addNotification({ message, icon: 'warning', numberOfLines: 5 }));
        }
        reject(refusal);
      };
      dispatch(TransactionActions.run({ source, target, value }, resolve, fail));
    });

  return { source, isRunning, run };
}
