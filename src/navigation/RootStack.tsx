import type {
  NavigationAction,
  ParamListBase,
  PartialState,
  Router,
  StackNavigationState,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  ACCEPT_TERMS,
  APP,
  AUTH,
  DASHBOARD_RECOVER_PASSWORD_NEW,
  MAINTENANCE,
  ONBOARDING,
  ONBOARDING_CAROUSAL,
  SCANNER_INIT,
} from '#/core/routes';
import { lazyComponent } from '#/platform/lazyComponent';
import { letMouseDragRows } from '#/platform/snapScroll';
import { redirecting, type Target } from './redirecting';
import { RootSplash } from './RootSplash';
import { authRoutes, AuthStack } from './stacks/AuthStack';
import { scannerRoutes } from './stacks/ScannerStack';
import { loadScreensAhead, screensOf } from './stacks/screensOf';
import type { StackRoutes } from './stacks/StackRoute';
import { AppStack } from './tabs/AppStack';
import { mainTabs, targetAmongTabs } from './tabs/mainTabs';
import { useBackButton } from './useBackButton';
import { VyCheckNetworkModal } from './VyCheckNetworkModal';

type State = StackNavigationState<ParamListBase>;

/** A browser would let the card grow with what it holds, and its last buttons out of the window. */
const stays = { gestureEnabled: false, cardStyle: { flex: 1 } };

/** Screens that lie over everything until they are dealt with. */
export const rootRoutes = {
  [ACCEPT_TERMS]: {
    header: stays,
    screen: lazyComponent(() => import('#/features/terms/screens/TermsOfUseAcceptable'), 'TermsOfUseAcceptable'),
  },
  [MAINTENANCE]: {
    header: stays,
    screen: lazyComponent(() => import('./maintenance/VyMaintenance'), 'VyMaintenance'),
  },
  [DASHBOARD_RECOVER_PASSWORD_NEW]: {
    header: stays,
    screen: lazyComponent(() => import('./stacks/authScreens'), 'RecoverPasswordNewPass'),
  },
} satisfies StackRoutes;

const { Navigator, Screen } = createStackNavigator();
const screens = screensOf(rootRoutes, Screen);

/** Whoever has set a new password is signed in and may go on to any screen of the app. */
function targetInApp(asked: Target, { routes, index }: State): Target | undefined {
  const target = routes[index]?.name === DASHBOARD_RECOVER_PASSWORD_NEW && targetAmongTabs(asked);
  return target ? { name: APP, params: { screen: target.name, params: target.params } } : undefined;
}

const isInMaintenance = ({ routes, index }: State) => index > 0 && routes[index]?.name === MAINTENANCE;

/** While the market is switched off, that screen stays in front. Whoever logs out meanwhile finds the welcome below. */
function moveBelow(state: State, move: (below: State) => State | PartialState<State> | null) {
  const front = state.routes[state.index]!;
  const routes = state.routes.slice(0, state.index);
  const moved = move({ ...state, routes, index: routes.length - 1 });
  if (!moved) return state;
  const below = moved.routes.filter(({ name }) => name !== MAINTENANCE);
  return { ...moved, routes: [...below, front], index: below.length } as typeof moved;
}

/** Between signing in, the app and the screens over it nobody goes back: the app itself moves the user. */
const rootRouter = <Action extends NavigationAction>(router: Router<State, Action>) => {
  const { getStateForAction } = redirecting(targetInApp)(router);
  return {
    getStateForAction: ((state, action, options) => {
      if (action.type === 'GO_BACK') return null;
      const move = (from: State) => getStateForAction(from, action, options);
      // Only its end takes the screen away, with `popIfOnTop`.
      return isInMaintenance(state) && action.type !== 'POP' ? moveBelow(state, move) : move(state);
    }) as typeof getStateForAction,
    getStateForRouteFocus: (state: State, key: string) =>
      isInMaintenance(state) ? state : router.getStateForRouteFocus(state, key),
  };
};

type Props = { initialRoute?: string; firstInit?: boolean };

const firstRoute = ({ initialRoute, firstInit }: Props) =>
  initialRoute === APP ? scannerRoutes[SCANNER_INIT] : authRoutes[firstInit ? ONBOARDING : ONBOARDING_CAROUSAL];

/** Loads the screen that the app will begin on, while the service is still asked for news. */
export const loadFirstScreen = (props: Props) => void firstRoute(props).screen.load();

/** All screens of the app. Without a first route the splash stays. */
export function RootStack({ initialRoute, firstInit }: Props) {
  useBackButton();
  useEffect(() => letMouseDragRows(), []);
  useEffect(() => {
    const firstOfTabs = Object.values(mainTabs).flatMap(({ routes }) => Object.values(routes).slice(0, 1));
    void loadScreensAhead([firstRoute({ initialRoute, firstInit }), ...firstOfTabs]);
  }, [initialRoute, firstInit]);
  if (!initialRoute) return <RootSplash />;
  return (
    <View role="main" style={styles.main}>
      <Navigator
        layout={({ state, children }) => (
          <>
            {children}
            {state.routes[state.index]?.name !== APP && <VyCheckNetworkModal isAtEdge />}
          </>
        )}
        initialRouteName={initialRoute}
        screenOptions={{ headerShown: false, animation: 'none' }}
        UNSTABLE_router={rootRouter}
      >
        <Screen name={AUTH} component={AuthStack} initialParams={{ firstInit }} />
        <Screen name={APP} component={AppStack} />
        {screens}
      </Navigator>
    </View>
  );
}

const styles = StyleSheet.create({
  main: { flex: 1 },
});
