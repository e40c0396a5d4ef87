import { useIsFocused } from '@react-navigation/native';
import { navigate } from '#/core/navigation/navigationService';
import { DEMO_SCAN } from '#/core/routes';
import { selectDeepLinkUrl } from '#/core/app/appSelectors';
import { useSelect } from '#/core/store/useSelect';
import { selectIsNewUser } from '#/core/user/userSelectors';
import { selectScans } from '#/features/balance/balanceSelectors';
import { selectIsHouseholdInvitationUp } from '#/features/household/popupSelectors';
import { useIsCovered } from '#/ui/sheet/SheetHost';
import { selectIsDemoScanFinished } from '../scannerSelectors';
import { useAfter } from '#/core/time/useAfter';

/** Takes new users to the demo. Answers whether it still lies before them. */
export function useDemoRedirect(): boolean {
  const isFocused = useIsFocused();
  const isCovered = useIsCovered();
  const isNewUser = useSelect(selectIsNewUser);
  const isFinished = useSelect(selectIsDemoScanFinished);
  const scans = useSelect(selectScans);
  const isPending = isNewUser && !isFinished && !scans;
  // An invitation comes first, also one that is still looked up, or left from the last run.
  const isLinkPending = Boolean(useSelect(selectDeepLinkUrl));
  const isInvited = useSelect(selectIsHouseholdInvitationUp) || isLinkPending || isCovered;
  useAfter(isPending && isFocused && !isInvited, 200, () => navigate(DEMO_SCAN));
  return isPending;
}
