import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useEffect } from 'react';
import { SCANNER } from '#/core/routes';
import { usePrefersReducedMotion } from '#/platform/motion';
import { unscrollable } from '#/ui/layout/unscrollable';
import { forgetScrollAndTab } from '#/ui/layout/useKeptScroll';
import { VyCheckNetworkModal } from '../VyCheckNetworkModal';
import { BottomNavigation } from './BottomNavigation';
import { discardHiddenTabs } from './discardHiddenTabs';
import { mainTabs } from './mainTabs';
import { tabsRouter } from './tabsRouter';

const Tab = createBottomTabNavigator();

/** Without any fade a browser would go on drawing the tabs out of view. */
const AT_ONCE = { transitionSpec: { animation: 'timing', config: { duration: 0 } } } as const;

/** The app of a signed-in user. A screen asked for by its name alone opens also when only another tab has it. */
export function AppStack() {
  useEffect(() => () => forgetScrollAndTab(), []); // the next user's are others
  return (
    <Tab.Navigator
      initialRouteName={SCANNER}
      backBehavior="history"
      tabBar={(props) => (
        <>
          <VyCheckNetworkModal />
          <BottomNavigation {...props} />
        </>
      )}
      screenOptions={{
        headerShown: false,
        animation: 'fade',
        freezeOnBlur: true,
        sceneStyle: unscrollable,
        ...(usePrefersReducedMotion() && AT_ONCE),
      }}
      screenListeners={({ navigation }) => ({
        transitionEnd: ({ target }) => {
          const { routes, index } = navigation.getState();
          // A fade that another press has interrupted ends too, while the next one begins.
          if (target === routes[index]?.key) discardHiddenTabs(navigation);
        },
      })}
      UNSTABLE_router={tabsRouter}
    >
      {Object.entries(mainTabs).map(([name, { component }]) => (
        <Tab.Screen key={name} name={name} component={component} />
      ))}
    </Tab.Navigator>
  );
}
