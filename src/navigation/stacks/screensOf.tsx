import type { createStackNavigator } from '@react-navigation/stack';
import { lazy } from 'react';
import { sleep } from '#/core/utils/sleep';
import { network } from '#/platform/network';
import { ComingScreen } from '../ComingScreen';
import { mutate, type ScreenComponent } from '../mutate';
import type { StackRoute } from './StackRoute';

const RETRY_PAUSE = 1000;

/** In a browser a screen comes over the network: while that is down, it is asked for again. */
async function load(screen: () => Promise<ScreenComponent>): Promise<{ default: ScreenComponent }> {
  try {
    return { default: await screen() };
  } catch (failure) {
    if ((await network.ask()).isInternetReachable !== false) throw failure;
    await sleep(RETRY_PAUSE);
    return load(screen);
  }
}

function componentOf({ screen, props }: StackRoute) {
  const Screen = screen ? lazy(() => load(screen)) : ComingScreen;
  return props ? mutate(Screen, props) : Screen;
}

/** The table's rows as a navigator's screens. */
export const screensOf = (routes: StackRoute[], Screen: ReturnType<typeof createStackNavigator>['Screen']) =>
  routes.map((route) => (
    <Screen
      key={route.name}
      name={route.name}
      component={componentOf(route)}
      options={{ ...route.header, ...(route.transition && { animation: route.transition }) }}
      initialParams={route.statusBar ? { ...route.params, statusBarConfig: route.statusBar } : route.params}
    />
  ));
