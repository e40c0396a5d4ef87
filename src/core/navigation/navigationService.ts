import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
  type NavigationState,
  type ParamListBase,
} from '@react-navigation/native';

export type RouteParams = Record<string, unknown>;
export type CurrentRoute = { name: string; params?: RouteParams };
type NestedTarget = { screen?: string; params?: RouteParams };

/** The navigation container's handle, for code without one of its own. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

const waiting: (() => void)[] = [];
const carryOut = () => void (navigationRef.isReady() && waiting.splice(0).forEach((move) => move()));
navigationRef.addListener('ready', carryOut);
navigationRef.addListener('state', carryOut);

/** Workflows may move while no screen is drawn, at the start or after a crash: such moves wait until one is. */
const whenReady = (move: () => void) => void (navigationRef.isReady() ? move() : waiting.push(move));

const dispatch = (action: Parameters<typeof navigationRef.dispatch>[0]) =>
  whenReady(() => navigationRef.dispatch(action));

/** Shows the route. One that is already in the history is returned to, with the new parameters. */
export const navigate = (name: string, params?: RouteParams) =>
  dispatch(CommonActions.navigate(name, params, { pop: true }));

/** The parameters that lead a navigator to one of its screens. Its first screen stays below that. */
export const within = (target: NestedTarget) => ({ ...target, pop: true, initial: false });

/**
 * Switches to a tab or another stack and shows a screen there, named directly or in a nested record. A screen that is
 * open there is returned to.
 */
export function navigateAnotherStackWithParams(stack: string, target?: string | NestedTarget, params?: RouteParams) {
  const nested = typeof target === 'string' ? { screen: target, params } : target;
  navigate(stack, nested && within(nested));
}

/** Puts a further screen on top, also when one of the same name is in the history. */
export const navigatePush = (name: string, params?: RouteParams) => dispatch(StackActions.push(name, params));

export const goBack = () =>
  whenReady(() => {
    if (navigationRef.canGoBack()) navigationRef.goBack();
  });

/** Goes back `count` screens. */
export const back = (count = 1) => {
  for (let i = 0; i < count; i++) goBack();
};

export const replace = (name: string, params?: RouteParams) => dispatch(StackActions.replace(name, params));

/** The navigators that hold the focused screen, innermost first. */
function focusedNavigators(state: NavigationState | undefined): NavigationState[] {
  if (!state) return [];
  return [...focusedNavigators(state.routes[state.index]?.state as NavigationState | undefined), state];
}

/** Whether a navigator around the focused screen has the route. */
export const isInReach = (name: string) =>
  navigationRef.isReady() &&
  focusedNavigators(navigationRef.getRootState()).some(({ routeNames }) => routeNames.includes(name));

/** Replaces the history of the nearest navigator that knows the routes; the last one is shown. */
export const navigateWithoutHistory = (names: string[]) =>
  whenReady(() => {
    const owner = focusedNavigators(navigationRef.getRootState()).find(({ routeNames }) =>
      names.every((name) => routeNames.includes(name)),
    );
    if (!owner) return;
    const routes = names.map((name) => ({ name }));
    navigationRef.dispatch({ ...CommonActions.reset({ index: routes.length - 1, routes }), target: owner.key });
  });

export const reset = (name: string) => navigateWithoutHistory([name]);

/** Puts one root route in the place of another. Screens that lie over it stay, as they are. */
export const swapRoot = (left: string, name: string) =>
  whenReady(() => {
    const root = navigationRef.getRootState();
    if (!root) return;
    const over = root.routes.slice(root.routes.findIndex((route) => route.name === left) + 1);
    const routes = [
      { name },
      ...over.filter((route) => route.name !== name).map(({ key, name, params }) => ({ key, name, params })),
    ];
    navigationRef.dispatch({ ...CommonActions.reset({ index: routes.length - 1, routes }), target: root.key });
  });

let currentRoute: CurrentRoute | undefined;

export const setCurrentRoute = (route: CurrentRoute | undefined) => {
  currentRoute = route;
};

/** The route last shown, also when the container is gone because drawing it failed. */
export const getCurrentRouteForErrorBoundary = () => currentRoute;
