import type { NavigationState, PartialState } from '@react-navigation/native';
import { useEffect } from 'react';
import { navigationRef } from '#/core/navigation/navigationService';
import { ACCEPT_TERMS, DASHBOARD_RECOVER_PASSWORD_NEW } from '#/core/routes';
import { backButton } from '#/platform/backButton';
import { showBackSteps } from '#/platform/backButton/backSteps';

type State = NavigationState | PartialState<NavigationState>;

/** How often the user can go back within a navigator: by the tabs visited before, or by the screens below. */
function countSteps(state: State | undefined): number {
  if (!state) return 0;
  const { index = state.routes.length - 1, history, routes } = state;
  return (history ? history.length - 1 : index) + countSteps(routes[index]?.state);
}

/** Android would end the screen of who came by a link, and the next one would begin without these. */
const UNTIL_DONE: (string | undefined)[] = [ACCEPT_TERMS, DASHBOARD_RECOVER_PASSWORD_NEW];

const goBack = () => {
  if (!navigationRef.isReady()) return false;
  const canGoBack = navigationRef.canGoBack();
  if (canGoBack) navigationRef.goBack();
  return canGoBack || UNTIL_DONE.includes(navigationRef.getCurrentRoute()?.name);
};

/** Lets the back button of the phone, and that of a browser, leave the screen in view. */
export function useBackButton() {
  useEffect(() => {
    const showSteps = () => {
      const root = navigationRef.getRootState();
      showBackSteps(countSteps(root?.routes[root.index]?.state));
    };
    const subscriptions = [backButton.subscribe(goBack), navigationRef.addListener('state', showSteps)];
    return () => subscriptions.forEach((end) => end());
  }, []);
}
