import type { createStackNavigator } from '@react-navigation/stack';
import { ComingScreen } from '../ComingScreen';
import { mutate, type ScreenComponent } from '../mutate';
import type { StackRoute } from './StackRoute';

/** Loads the screen's module with the first visit. */
function loaderOf({ screen = () => ComingScreen, props }: StackRoute) {
  let component: ScreenComponent | undefined;
  return () => (component ??= props ? mutate(screen(), props) : screen());
}

/** The table's rows as a navigator's screens. */
export const screensOf = (routes: StackRoute[], Screen: ReturnType<typeof createStackNavigator>['Screen']) =>
  routes.map((route) => (
    <Screen
      key={route.name}
      name={route.name}
      getComponent={loaderOf(route)}
      options={{ ...route.header, ...(route.transition && { animation: route.transition }) }}
      initialParams={route.statusBar ? { ...route.params, statusBarConfig: route.statusBar } : route.params}
    />
  ));
