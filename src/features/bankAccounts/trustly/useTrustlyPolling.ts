import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { selectIsOnline } from '#/core/app/appSelectors';
import { useSelect } from '#/core/store/useSelect';
import { selectTrustlyInProgress } from '#/features/balance/balanceSelectors';
import { selectError } from '../bankAccountsSelectors';
import { BankAccountsActions } from '../bankAccountsSlice';

const PAUSE = 5000;
/** Each failure opens a popup. */
const PAUSE_AFTER_FAILURE = 60000;

/** Asks for the list again and again while an account is awaited. Of two open lists only the one in front asks. */
export function useTrustlyPolling() {
  const dispatch = useDispatch();
  const isAwaited = useSelect(selectTrustlyInProgress);
  const isOnline = useSelect(selectIsOnline);
  const pause = useSelect(selectError) ? PAUSE_AFTER_FAILURE : PAUSE;
  const isPolling = useIsFocused() && isAwaited && isOnline;

  useEffect(() => {
    if (!isPolling) return;
    const timer = setInterval(() => dispatch(BankAccountsActions.refresh()), pause);
    return () => clearInterval(timer);
  }, [dispatch, isPolling, pause]);
}
