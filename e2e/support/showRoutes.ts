import assert from 'node:assert/strict';
import * as routes from '#/core/routes';
import type { Inside } from './appInternals';
import { routeSamples } from './routeSamples';

/** Runs a function inside the app: in its page, or on a simulated phone. */
export type App = { evaluate<Result, Arg>(work: (inside: Inside, arg: Arg) => Result, arg: Arg): Promise<Result> };

/** The tabs, with the first route of each. */
export const TABS: Record<string, string> = {
  [routes.SCANNER]: routes.SCANNER_INIT,
  [routes.DASHBOARD]: routes.DASHBOARD_MAIN,
  [routes.JOURNEY_STACK]: routes.JOURNEY,
  [routes.BALANCE]: routes.BALANCE_MAIN,
  [routes.PROFILE_STACK]: routes.PROFILE,
};

/** The routes of the navigator that `path` leads to, from its own table. */
export const routesAt = (app: App, path: string[]) =>
  app.evaluate(({ navigation }, path) => {
    let state = navigation.getRootState()!;
    for (const name of path) state = state.routes.find((route) => route.name === name)!.state as typeof state;
    return state.routeNames;
  }, path);

type Route = { name: string; key: string; params?: object; state?: { routes: Route[] } };

/** Makes these routes the history of the navigator that `path` leads to. */
async function setHistory(app: App, path: string[], history: Route[]) {
  // What keeps its key isn't drawn anew. The app as a route of its own has another one, and begins anew.
  const tabs = Object.keys(TABS).map((name) => ({ name, key: `${name}/` }));
  const all = path.reduceRight(
    (inner, name) => [{ name, key: `${name}/`, state: { routes: inner } }, ...(name in TABS ? tabs : [])],
    history,
  );
  const front = await app.evaluate(({ navigation }, routes) => {
    navigation.resetRoot({ routes });
    return navigation.getRootState()!.routes.at(-1)!.key;
  }, all);
  assert.equal(front, all.at(-1)!.key, 'Another route stays in front');
}

/** One fetches what samples of others are made of. The maintenance screen lets no other in front of it. */
const turnOf = (route: string) => Number(route === routes.MAINTENANCE) - Number(route === routes.CASHBACK_HISTORY);

type Options = {
  /** The service's address. */
  origin: string;
  /** Which routes to show, besides those that others need. */
  only?: string;
  /** Whether they get parameters, as from their openers, or are shown by the name alone, as a link can. */
  withSamples?: boolean;
};

/** Shows the routes of a navigator in turn, from its first on. */
export async function* showRoutes(app: App, path: string[], first: string, options: Options) {
  const { origin, only = '', withSamples = true } = options;

  const below = { name: first, key: first };
  async function show(name: string, sample?: string, params?: object) {
    const key = sample ? `${name}.${sample}` : name;
    await setHistory(app, path, name === first ? [{ ...below, params }] : [below, { name, key, params }]);
    return { name, key };
  }
  yield show(first);

  const names = (await routesAt(app, path)).filter((name) => name !== routes.AUTH);
  for (const name of names.sort((a, b) => turnOf(a) - turnOf(b))) {
    if (turnOf(name) >= 0 && !new RegExp(only, 'i').test(name)) continue;
    // As a text it comes out of a page in a fraction of the time.
    const state = JSON.parse(await app.evaluate(({ store }) => JSON.stringify(store.getState()), undefined));
    const samples = withSamples || name === first ? routeSamples(name, state, origin) : [];
    if (!samples.length && name !== first) yield show(name);
    for (const sample of samples) yield show(name, ...sample);
  }
}
