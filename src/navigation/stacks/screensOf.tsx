import type { createStackNavigator } from '@react-navigation/stack';
import type { PropsWithChildren } from 'react';
import { loadAhead } from '#/platform/lazyComponent/loadAhead';
import { STATUS_BAR_CONFIGS, withStatusBarColor } from '#/ui/withStatusBarColor';
import { mutate } from '../mutate';
import { LateScreenNotice } from './LateScreenNotice';
import { ScreenFrame } from './ScreenFrame';
import type { StackRoute, StackRoutes } from './StackRoute';

/** The table's rows as a navigator's screens. */
export const screensOf = (routes: StackRoutes, Screen: ReturnType<typeof createStackNavigator>['Screen']) =>
  Object.entries(routes).map(([name, route]) => (
    <Screen
      key={name}
      name={name}
      component={withStatusBarColor(mutate(route.screen, route.props))}
      layout={({ children }: PropsWithChildren) => (
        <ScreenFrame>
          {children}
          <LateScreenNotice screen={route.screen} />
        </ScreenFrame>
      )}
      options={route.header}
      initialParams={{ ...route.params, statusBarConfig: route.statusBar ?? STATUS_BAR_CONFIGS.WHITE }}
    />
  ));

/** Has the screens there before the user comes to them. */
export const loadScreensAhead = (routes: StackRoute[]) => loadAhead(routes.map(({ screen }) => screen.load));
