import { useEffect, useLayoutEffect } from 'react';
import { selectIsAppReady, selectIsAppStateLoaded } from '#/core/app/appSelectors';
import { selectSavedUserData, selectTobrinOnboardingSeen } from '#/core/appSettings/appSettingsSelectors';
import { APP, AUTH } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { isLoggedIn, selectId } from '#/core/user/userSelectors';
import { loadFirstScreen, RootStack } from '#/navigation/RootStack';
import { AppsFlyerService } from '#/services/attribution/AppsFlyerService';
import { SheetHost } from '#/ui/sheet/SheetHost';
import { HightLevelComponents } from './overlays/HightLevelComponents';
import { Notices } from './overlays/Notices';

/** Draws the app once the saved state is back and the service has answered. */
export function VyApp() {
  const isLoaded = useSelect(selectIsAppStateLoaded);
  const isReady = useSelect(selectIsAppReady);
  const loggedIn = useSelect(isLoggedIn);
  const userId = useSelect(selectId);
  const savedUserData = useSelect(selectSavedUserData);
  const wasOnboardingSeen = useSelect(selectTobrinOnboardingSeen);

  useEffect(() => {
    if (userId) void AppsFlyerService.initCustomUserId(userId);
  }, [userId]);

  const initialRoute = loggedIn ? APP : AUTH;
  const firstInit = !savedUserData?.lastLoginMethod && !wasOnboardingSeen;
  // Before the app is ready, or that screen would be drawn one step after all around it.
  useLayoutEffect(() => loadFirstScreen({ initialRoute, firstInit }), [initialRoute, firstInit]);

  if (!isLoaded || !isReady) return null;
  return (
    <SheetHost notices={<Notices />}>
      <RootStack initialRoute={initialRoute} firstInit={firstInit} />
      <HightLevelComponents />
    </SheetHost>
  );
}
