import { useDispatch } from 'react-redux';
import { selectIsAuthSuccess } from '#/core/app/appSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { useWhen } from '#/core/components/useWhen';
import { navigateAnotherStackWithParams, swapRoot } from '#/core/navigation/navigationService';
import { APP, AUTH, DASHBOARD } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { isInProgress, isLoggedIn, selectSocialWasRegistered } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';

/** Takes the user into the app as soon as a sign-in has ended well, on whichever screen it began. */
export function useEnterAppOnceSignedIn() {
  const dispatch = useDispatch();
  const isRunning = Boolean(useSelect(isInProgress));
  const isUser = useSelect(isLoggedIn);
  const hasToken = useSelect(selectIsAuthSuccess);
  const isNew = Boolean(useSelect(selectSocialWasRegistered));

  useWhen(isNew, () => dispatch(UserActions.setIsNewUser(true)));

  useWhen(!isRunning && isUser && hasToken, () => {
    dispatch(AppSettingsActions.setPendingLocalPoints(0));
    // The sign-in screens go, and with them what was typed there. New terms or the new password stay on top.
    swapRoot(AUTH, APP);
    if (isNew) navigateAnotherStackWithParams(APP, DASHBOARD);
  });
}
