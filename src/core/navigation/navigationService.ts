import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
  type NavigationState,
  type Route,
  type ParamListBase,
} from '@react-navigation/native';
import type { RouteParams, StackParams } from '#/navigation/RouteParams';
import { DEMO_SCAN } from '../routes';

export type AnyParams = Record<string, unknown>;
export type CurrentRoute = { name: string; params?: AnyParams };
type NestedTarget = { screen: string; params?: unknown };

export type RouteName = keyof RouteParams & string;

/** Parameters come last, and may be left out where the screen needs none. */
type Given<Params> = object extends Params ? [params?: Params] : [params: Params];

/** The navigation container's handle, for code without one of its own. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/**
 * Takes the container for the handle. Android can end the app's old screen after the new one has drawn, and the handle
 * stays with that.
 */
export function holdContainer(container: typeof navigationRef.current) {
  navigationRef.current = container;
  return () => {
    if (navigationRef.current === container) navigationRef.current = null;
  };
}

const waiting: (() => void)[] = [];
const carryOut = () => void (navigationRef.isReady() && waiting.splice(0).forEach((move) => move()));
navigationRef.addListener('ready', carryOut);
navigationRef.addListener('state', carryOut);

/** Workflows may move while no screen is drawn, at the start or after a crash: such moves wait until one is. */
const whenReady = (move: () => void) => void (navigationRef.isReady() ? move() : waiting.push(move));

const dispatch = (action: Parameters<typeof navigationRef.dispatch>[0]) =>
  whenReady(() => navigationRef.dispatch(action));

/** A route for a history that is put together by hand. */
export const routeTo = <Name extends RouteName>(name: Name, ...[params]: Given<RouteParams[Name]>) => ({
  name,
  params,
});

/** Shows the route. One that is already in the history is returned to, with the new parameters. */
export const navigate = <Name extends RouteName>(name: Name, ...[params]: Given<RouteParams[Name]>) =>
  dispatch(CommonActions.navigate(name, params, { pop: true }));

/**
 * The same for a name that comes from outside, which may be no route's. Without parameters, a route that is already in
 * the history keeps its own.
 */
export const navigateByName = (name: string, params?: object) =>
  dispatch(CommonActions.navigate(name, params, { pop: true, merge: !params }));

/** The parameters that lead a navigator to one of its screens. Its first screen stays below that. */
export const nestedParams = (target: NestedTarget) => ({ ...target, pop: true, initial: false });

/** Switches to a tab or another stack and shows a screen there. One that is open there is returned to. */
export const navigateAnotherStackWithParams = <
  Stack extends keyof StackParams,
  Screen extends string & keyof StackParams[Stack],
>(
  stack: Stack,
  screen: Screen,
  ...[params]: Given<StackParams[Stack][Screen]>
) => dispatch(CommonActions.navigate(stack, nestedParams({ screen, params }), { pop: true }));

/** Puts a further screen on top, also when one of the same name is in the history. */
export const navigatePush = <Name extends RouteName>(name: Name, ...[params]: Given<RouteParams[Name]>) =>
  dispatch(StackActions.push(name, params));

export const goBack = () =>
  whenReady(() => {
    if (navigationRef.canGoBack()) navigationRef.goBack();
  });

/** Takes the screen away if it lies over all others, also one that nobody can leave by going back. */
export const popIfOnTop = (name: RouteName) =>
  whenReady(() => {
    if (navigationRef.getCurrentRoute()?.name === name) navigationRef.dispatch(StackActions.pop());
  });

/** Goes back `count` screens. */
export const back = (count = 1) => {
  for (let i = 0; i < count; i++) goBack();
};

export const replace = <Name extends RouteName>(name: Name, ...[params]: Given<RouteParams[Name]>) =>
  dispatch(StackActions.replace(name, params));

/** The navigators that hold the focused screen, innermost first. */
function focusedNavigators(state: NavigationState | undefined): NavigationState[] {
  if (!state) return [];
  return [...focusedNavigators(state.routes[state.index]?.state as NavigationState | undefined), state];
}

/** Stays the same when another screen takes this one's place by itself: who was here still is. */
export const placeOf = ({ key, place = key }: { key: string; place?: string }) => place;

/** Notes the screen in front. The answer tells later whether the user is still there. The demo begins by itself. */
export function createStillHereCheck() {
  const places = () =>
    navigationRef.isReady()
      ? focusedNavigators(navigationRef.getRootState()).map(({ routes, index }) => {
          const front = routes.slice(0, index + 1).findLast(({ name }) => name !== DEMO_SCAN);
          return front && placeOf(front);
        })
      : [];
  const [noted] = places();
  return () => !noted || places().includes(noted);
}

/** Whether a navigator around the focused screen has the route. */
export const isInReach = (name: RouteName) =>
  navigationRef.isReady() &&
  focusedNavigators(navigationRef.getRootState()).some(({ routeNames }) => routeNames.includes(name));

/** Replaces the history of the nearest navigator that knows the routes; the last one is shown. */
export const navigateWithoutHistory = (names: RouteName[]) =>
  whenReady(() => {
    const owner = focusedNavigators(navigationRef.getRootState()).find(({ routeNames }) =>
      names.every((name) => routeNames.includes(name)),
    );
    if (!owner) return;
    const routes = names.map((name) => ({ name }));
    navigationRef.dispatch({ ...CommonActions.reset({ index: routes.length - 1, routes }), target: owner.key });
  });

export const reset = (name: RouteName) => navigateWithoutHistory([name]);

/** Puts one root route in the place of another. Screens that lie over it stay, as they are. */
export const swapRoot = (old: RouteName, name: RouteName) =>
  whenReady(() => {
    const root = navigationRef.getRootState();
    if (!root) return;
    const over = root.routes.slice(root.routes.findIndex((route) => route.name === old) + 1);
    const routes = [
      { name },
      ...over.filter((route) => route.name !== name).map(({ key, name, params }) => ({ key, name, params })),
    ];
    navigationRef.dispatch({ ...CommonActions.reset({ index: routes.length - 1, routes }), target: root.key });
  });

const allNavigators = (state: NavigationState | undefined): NavigationState[] =>
  state ? [state, ...state.routes.flatMap((route) => allNavigators(route.state as NavigationState | undefined))] : [];

const bare = ({ key, name, params, path }: Partial<Route<string>> & { name: string }) => ({ key, name, params, path });

/**
 * Ends a flow: takes its steps out of their stack and puts in their place what comes next. If that is open below them,
 * it is returned to. Whoever has gone on from the steps stays there. The way back to another tab stays too.
 */
export const endSteps = (steps: readonly RouteName[], next?: ReturnType<typeof routeTo>) =>
  whenReady(() => {
    const isStep = ({ name }: { name: string }) => (steps as readonly string[]).includes(name);
    const root = navigationRef.getRootState();
    const stack = [...focusedNavigators(root), ...allNavigators(root)].find(({ routes }) => routes.some(isStep));
    if (!stack) return;
    const { path } = stack.routes.find(isStep)!;
    const last = stack.routes.findLastIndex(isStep);
    const below = stack.routes.slice(0, last).filter((route) => !isStep(route));
    const open = below.findLast(({ name }) => name === next?.name);
    const kept = open ? below.slice(0, below.indexOf(open)) : below;
    const shown = next ? [{ path, ...open, ...next, params: next.params ?? open?.params }] : [];
    const routes = [...kept, ...shown, ...stack.routes.slice(last + 1)].map(bare);
    navigationRef.dispatch({ ...CommonActions.reset({ index: routes.length - 1, routes }), target: stack.key });
  });

/** Puts another screen in the place of the one with this key, also below others. */
export const replaceScreen = <Name extends RouteName>(key: string, name: Name, ...[params]: Given<RouteParams[Name]>) =>
  whenReady(() => {
    const stack = allNavigators(navigationRef.getRootState()).find(({ routes }) =>
      routes.some((route) => route.key === key),
    );
    if (stack) navigationRef.dispatch({ ...StackActions.replace(name, params), source: key, target: stack.key });
  });

let currentRoute: CurrentRoute | undefined;

export const setCurrentRoute = (route: CurrentRoute | undefined) => {
  currentRoute = route;
};

/** The route last shown, also when the container is gone because drawing it failed. */
export const getCurrentRouteForErrorBoundary = () => currentRoute;
