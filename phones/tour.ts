import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import type { RootState } from '#/app/reducers';
import { APP, AUTH, ONBOARDING_CAROUSAL } from '#/core/routes';
import { FETCH_FOR_OTHERS, routeSamples } from '../e2e/support/routeSamples';
import type { RunningApp } from './startApp';

type Navigation = NavigationContainerRef<ParamListBase>;
type Store = { getState: () => RootState };
type Fiber = {
  return?: Fiber;
  child?: Fiber;
  sibling?: Fiber;
  ref?: { current?: object };
  memoizedProps?: { store?: Store };
  stateNode: { current: Fiber };
};
type Route = { name: string; key: string; params?: object };

/** For a route's texts, pictures and animations, in the phone's milliseconds. */
const STAY = 1000;

/** Reads the app's store and navigation off React's tree. */
export function insideOf({ views }: RunningApp) {
  let root = views.all()[0]!.instanceHandle as Fiber;
  while (root.return) root = root.return;
  const fibers = [root.stateNode.current];
  let store: Store | undefined;
  for (const { child, sibling, ref, memoizedProps } of fibers) {
    store ??= memoizedProps?.store;
    if (ref?.current && 'getRootState' in ref.current) return { store: store!, navigation: ref.current as Navigation };
    fibers.push(...[child, sibling].filter((fiber) => !!fiber));
  }
  throw new Error('The app shows no screen.');
}

const amongTabs = (tabs: string[], open: Route) => ({
  index: tabs.indexOf(open.name),
  routes: tabs.map((name) => (name === open.name ? open : { name, key: name })),
});

/** Shows every route that the user can get to, signed in or not. Ends at the first that has a fault. */
type Options = {
  isWanted?: (route: string) => boolean;
  /** What to do on each. */
  look?: (route: string) => unknown;
};

export async function tour(app: RunningApp, origin: string, { isWanted = () => true, look }: Options = {}) {
  await app.pass(STAY); // the navigation is known after the first drawing
  const { navigation, store } = insideOf(app);

  /** The routes of the navigator that `path` leads to. */
  function routesAt(path: string[]) {
    let state = navigation.getRootState()!;
    for (const name of path) state = state.routes.find((route) => route.name === name)!.state as typeof state;
    return state.routeNames;
  }
  /** Makes these routes the history of that navigator. Each tab keeps its key, or it would be drawn anew. */
  async function show(path: string[], ...history: Route[]) {
    const tabs = path[0] === APP ? routesAt([APP]) : [];
    const routes = path.reduceRight((inner, name, depth) => {
      const state = depth || !tabs.length ? { routes: inner } : amongTabs(tabs, inner.at(-1)!);
      return [{ name, key: name, state }];
    }, history);
    navigation.resetRoot({ routes });
    await app.pass(STAY);
    const [fault] = app.faults.splice(0);
    if (fault) throw new Error(`${history.at(-1)!.key}: ${fault}`);
    await look?.(history.at(-1)!.key);
  }
  async function showAll(path: string[], first: string, skipped?: string) {
    const below = { name: first, key: first };
    if (isWanted(first)) await show(path, below);
    const names = routesAt(path).filter((name) => name !== skipped);
    for (const name of new Set([
      ...names.filter((each) => FETCH_FOR_OTHERS.includes(each)),
      ...names.filter(isWanted),
    ])) {
      const samples = routeSamples(name, store.getState(), origin);
      if (!samples.length && name !== first) await show(path, below, { name, key: `${name} `, params: undefined });
      for (const [sample, params] of samples) {
        const route = { name, key: `${name} ${sample}`, params };
        await show(path, ...(name === first ? [route] : [below, route]));
      }
    }
  }

  const isSignedIn = navigation.getRootState()!.routes.some(({ name }) => name === APP);
  if (!isSignedIn) return showAll([AUTH], ONBOARDING_CAROUSAL);
  for (const tab of routesAt([APP])) {
    await show([APP], { name: tab, key: tab });
    await showAll([APP, tab], routesAt([APP, tab])[0]!);
  }
  await showAll([], APP, AUTH);
}
