import { NavigationContainer } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { selectIsAppReady, selectIsAppStateLoaded } from '#/core/app/appSelectors';
import { selectSavedUserData, selectTobrinOnboardingSeen } from '#/core/appSettings/appSettingsSelectors';
import { useWhen } from '#/core/components/useWhen';
import { holdContainer } from '#/core/navigation/navigationService';
import { APP, AUTH } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { isLoggedIn, selectId } from '#/core/user/userSelectors';
import { loadFirstScreen, RootStack } from '#/navigation/RootStack';
import { splash } from '#/platform/splash';
import { AppsFlyerService } from '#/services/attribution/AppsFlyerService';
import { SheetHost } from '#/ui/sheet/SheetHost';
import { HightLevelComponents } from './overlays/HightLevelComponents';
import { Notices } from './overlays/Notices';
import type { RootState } from './reducers';
import { trackRoute } from './trackRoute';

/** Takes the launch screen away together with the first drawing of what stands beside it. */
function LaunchEnd() {
  useLayoutEffect(() => {
    splash.hide();
  }, []);
  return null;
}

const isLoaded = selectIsAppStateLoaded();
const isReady = selectIsAppReady();
const canBegin = (state: RootState) => isLoaded(state) && isReady(state);

/**
 * Whether the saved state is back and the service has answered. With `useSelect`, all effects of the app would run
 * before it shows. With a state that follows the store, they run after that.
 */
function useCanBegin() {
  const { getState, subscribe } = useStore<RootState>();
  const [can, setCan] = useState(() => canBegin(getState()));
  useLayoutEffect(() => {
    // Even an update that changes nothing would make React draw once more before the first screen shows.
    const follow = () => canBegin(getState()) && setCan(true);
    follow();
    return subscribe(follow);
  }, [getState, subscribe]);
  return can;
}

/** Draws the app once that can begin. */
export function VyApp({ onFirstScreen }: { onFirstScreen: () => void }) {
  const hasBegun = useCanBegin();
  const loggedIn = useSelect(isLoggedIn);
  const userId = useSelect(selectId);
  const savedUserData = useSelect(selectSavedUserData);
  const wasOnboardingSeen = useSelect(selectTobrinOnboardingSeen);

  useWhen(userId, (id) => AppsFlyerService.initCustomUserId(id));

  const initialRoute = loggedIn ? APP : AUTH;
  const firstInit = !savedUserData?.lastLoginMethod && !wasOnboardingSeen;
  // Before the app is ready, or that screen would be drawn one step after all around it.
  useLayoutEffect(() => loadFirstScreen({ initialRoute, firstInit }), [initialRoute, firstInit]);

  if (!hasBegun) return null;
  return (
    <NavigationContainer
      ref={holdContainer}
      documentTitle={{ enabled: false }}
      onReady={() => {
        trackRoute();
        onFirstScreen();
      }}
      onStateChange={trackRoute}
    >
      <SheetHost notices={<Notices />}>
        <RootStack initialRoute={initialRoute} firstInit={firstInit} />
        <HightLevelComponents />
      </SheetHost>
      <LaunchEnd />
    </NavigationContainer>
  );
}
