import type { createStackNavigator } from '@react-navigation/stack';
import type { PropsWithChildren } from 'react';
import { loadAhead } from '#/platform/lazyComponent/loadAhead';
import { mutate, type ScreenComponent } from '../mutate';
import { LateScreenNotice } from './LateScreenNotice';
import { ScreenFrame } from './ScreenFrame';
import type { StackRoute } from './StackRoute';

const componentOf = ({ screen, props }: StackRoute): ScreenComponent => (props ? mutate(screen, props) : screen);

/** The table's rows as a navigator's screens. */
export const screensOf = (routes: StackRoute[], Screen: ReturnType<typeof createStackNavigator>['Screen']) =>
  routes.map((route) => (
    <Screen
      key={route.name}
      name={route.name}
      component={componentOf(route)}
      layout={({ children }: PropsWithChildren) => (
        <ScreenFrame>
          {children}
          <LateScreenNotice screen={route.screen} />
        </ScreenFrame>
      )}
      options={{ ...route.header, ...(route.transition && { animation: route.transition }) }}
      initialParams={route.statusBar ? { ...route.params, statusBarConfig: route.statusBar } : route.params}
    />
  ));

/** Has the screens there before the user comes to them. */
export const loadScreensAhead = (routes: StackRoute[]) => loadAhead(routes.map(({ screen }) => screen.load));
