import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { navigate } from '#/core/navigation/navigationService';
import { DEMO_SCAN } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectIsNewUser } from '#/core/user/userSelectors';
import { selectScans } from '#/features/balance/balanceSelectors';
import { selectIsDemoScanFinished } from '../scannerSelectors';

/** Takes new users to the demo. Answers whether it still lies before them. */
export function useDemoScan(): boolean {
  const isFocused = useIsFocused();
  const isNewUser = useSelect(selectIsNewUser);
  const isFinished = useSelect(selectIsDemoScanFinished);
  const scans = useSelect(selectScans);
  const isPending = isNewUser && !isFinished && !scans;
  useEffect(() => {
    if (!isPending || !isFocused) return;
    const timer = setTimeout(navigate, 200, DEMO_SCAN);
    return () => clearTimeout(timer);
  }, [isPending, isFocused]);
  return isPending;
}
