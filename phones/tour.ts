import { APP, AUTH, ONBOARDING_CAROUSAL } from '#/core/routes';
import { findInside, type Fiber } from '../e2e/support/appInternals';
import { showRoutes, TABS, type App } from '../e2e/support/showRoutes';
import type { RunningApp } from './startApp';

/** For a route's texts, pictures and animations, in the phone's milliseconds. */
const STAY = 1000;

/** The app's store and navigation. */
export function insideOf({ views }: RunningApp) {
  let root = views.all()[0]!.instanceHandle as Fiber;
  while (root.return) root = root.return;
  return findInside(root.stateNode.current);
}

type Options = {
  /** Which routes to show. */
  only?: string;
  /** What to do on each. */
  look(route: string): unknown;
};

/** Shows every route that the user can get to, signed in or not. Ends at the first that has a fault. */
export async function tour(app: RunningApp, origin: string, { only, look }: Options) {
  await app.pass(STAY); // the navigation is known after the first drawing
  const inside = insideOf(app);
  const handle: App = { evaluate: async (work, arg) => work(inside, arg) };
  const isSignedIn = inside.navigation.getRootState()!.routes.some(({ name }) => name === APP);
  const tabs = Object.entries(TABS).map(([tab, first]) => [first, APP, tab]);
  const navigators = isSignedIn ? [...tabs, [APP]] : [[ONBOARDING_CAROUSAL, AUTH]];
  for (const [first, ...path] of navigators) {
    for await (const { key } of showRoutes(handle, path, first!, { origin, only })) {
      await app.pass(STAY);
      const [fault] = app.faults.splice(0);
      if (fault) throw new Error(`${key}: ${fault}`);
      await look(key);
    }
  }
}
