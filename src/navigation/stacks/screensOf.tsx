import type { createStackNavigator } from '@react-navigation/stack';
import type { PropsWithChildren } from 'react';
import { loadAhead } from '#/platform/lazyComponent/loadAhead';
import { ComingScreen } from '../ComingScreen';
import { mutate, type ScreenComponent } from '../mutate';
import { ScreenFrame } from './ScreenFrame';
import type { StackRoute } from './StackRoute';

function componentOf({ screen, props }: StackRoute): ScreenComponent {
  const component = screen ?? ComingScreen;
  return props ? mutate(component, props) : component;
}

const inFrame = ({ children }: PropsWithChildren) => <ScreenFrame>{children}</ScreenFrame>;

/** The table's rows as a navigator's screens. */
export const screensOf = (routes: StackRoute[], Screen: ReturnType<typeof createStackNavigator>['Screen']) =>
  routes.map((route) => (
    <Screen
      key={route.name}
      name={route.name}
      component={componentOf(route)}
      layout={inFrame}
      options={{ ...route.header, ...(route.transition && { animation: route.transition }) }}
      initialParams={route.statusBar ? { ...route.params, statusBarConfig: route.statusBar } : route.params}
    />
  ));

/** Has the screens there before the user comes to them. */
export const loadScreensAhead = (routes: StackRoute[]) => loadAhead(routes.flatMap(({ screen }) => screen?.load ?? []));
