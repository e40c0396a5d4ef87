import { useIsFocused } from '@react-navigation/native';
import { navigate } from '#/core/navigation/navigationService';
import { DEMO_SCAN } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectIsNewUser } from '#/core/user/userSelectors';
import { selectScans } from '#/features/balance/balanceSelectors';
import { selectIsDemoScanFinished } from '../scannerSelectors';
import { useAfter } from '#/core/time/useAfter';

/** Takes new users to the demo. Answers whether it still lies before them. */
export function useDemoScan(): boolean {
  const isFocused = useIsFocused();
  const isNewUser = useSelect(selectIsNewUser);
  const isFinished = useSelect(selectIsDemoScanFinished);
  const scans = useSelect(selectScans);
  const isPending = isNewUser && !isFinished && !scans;
  useAfter(isPending && isFocused, 200, () => navigate(DEMO_SCAN));
  return isPending;
}
