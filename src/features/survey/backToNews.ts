import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { goBack, navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { DASHBOARD, NEWS_CENTER_DASHBOARD } from '#/core/routes';
import { backButton } from '#/platform/backButton';

/** A survey lies in the balance's tab. Going back first takes that tab out of the history. */
export function backToNews() {
  goBack();
  navigateAnotherStackWithParams(DASHBOARD, NEWS_CENTER_DASHBOARD);
}

/** The system's back leads there too, and asks nothing. */
export function useBackButtonToNews() {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    return backButton.subscribe(() => {
      backToNews();
      return true;
    });
  }, [isFocused]);
}
