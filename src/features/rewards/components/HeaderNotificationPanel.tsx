import { useState, useSyncExternalStore } from 'react';
import { subscribeToRoute, selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import { SCANNER_RECEIPT } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { isLoggedIn } from '#/core/user/userSelectors';
import { selectStreamChallengesData } from '#/features/levels/levelsSelectors';
import { lazyComponent } from '#/platform/lazyComponent';
import { selectFinishedTasks } from '../rewardsSelectors';
import { useIsReceiptComing } from '../useIsReceiptComing';

const ToastStack = lazyComponent(() => import('./toasts/ToastStack'), 'ToastStack');

/** Tells at the top of the screen of challenges and lotteries that have begun, and of finished tasks. */
export function HeaderNotificationPanel() {
  const isUser = useSelect(isLoggedIn);
  const challenges = useSelect(selectStreamChallengesData);
  const tasks = useSelect(selectFinishedTasks);
  const isReceiptComing = useIsReceiptComing();
  // They would lie over its "Share", and a press on them leaves it for good.
  const isReceiptOpen = useSyncExternalStore(subscribeToRoute, selectActiveRouteName()) === SCANNER_RECEIPT;
  const [wasNeeded, setWasNeeded] = useState(false);
  if (!wasNeeded && (challenges.length || tasks.length)) setWasNeeded(true);
  return isUser && wasNeeded ? <ToastStack isHeld={isReceiptComing || isReceiptOpen} /> : null;
}
