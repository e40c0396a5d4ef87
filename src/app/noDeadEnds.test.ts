import { GRPC_ENDPOINTS } from '#/api/grpc/endpoints';
import * as imageServices from '#/api/rest/imageServices';
import { AppConfig } from '#/core/config/AppConfig';
import { authService } from '#sandbox/grpc/authService';
import { gamificationService } from '#sandbox/grpc/gamificationService';
import { createSandbox } from '#sandbox/sandbox';
import { listRoutes, routeOf, sentEndpoints, sources } from '#test/endpointLists';
import { watchers } from './watchers';

/** They lend their headers to a request that goes to the image service. */
const LENDING = ['createReceipt', 'updateReceiptImage'];

test('the sandbox has a route for every REST request that the app can send', async () => {
  const served = (await listRoutes()).map(({ method, url }) => routeOf(method, url));
  const sent = sentEndpoints
    .filter(({ name }) => !LENDING.includes(name))
    .map(({ name, method, path }) => routeOf(method, (name === 'getPersonalImpact' ? '/analytics' : '/api') + path));
  const upload = (method: string, url: string) =>
    routeOf(method, url.replace(AppConfig.API_URL_ANALYTICS, '/analytics'));
  sent.push(
    upload('post', imageServices.createReceiptMLApi()),
    upload('patch', imageServices.updateReceiptImageMLApi('ID').replace('ID', ':')),
    upload('post', imageServices.getMLBasedStationPrediction()),
  );

  expect(sent.length).toBeGreaterThan(80);
  const isServed = (route: string) => served.includes(route.replace('/datebytype/money', '/datebytype/:'));
  expect(sent.filter((route) => !isServed(route))).toEqual([]);
});

test('the sandbox has a method for every gRPC call', () => {
  const sandbox = createSandbox();
  const served = { ...authService(sandbox), ...gamificationService(sandbox) };
  expect(Object.values(GRPC_ENDPOINTS).filter(({ method }) => !(method in served))).toEqual([]);
});

test('every request that the app can dispatch has a worker', () => {
  const watched = watchers.flatMap((watcher) => ('patterns' in watcher ? watcher.patterns : []));
  const requests = sources
    .filter(({ text }) => text.includes('= actionSet('))
    .flatMap(({ path }) => Object.entries(jest.requireActual<Record<string, Record<string, { type: string }>>>(path)))
    .filter(([set]) => /Actions\d?$/.test(set))
    .flatMap(([set, actions]) =>
      Object.keys(actions)
        .filter((name) => `${name}Success` in actions)
        .map((name) => ({ name: `${set}.${name}`, type: actions[name]!.type })),
    );

  expect(requests.length).toBeGreaterThan(100);
  const unwatched = requests.filter(({ type }) => !watched.includes(type)).map(({ name }) => name);
  // Trophies come over gRPC; their slice only keeps the form of an entity.
  expect(unwatched).toEqual(['TrophiesActions.getTrophies']);
  expect(sources.filter(({ text }) => /\bgetTrophies\b/.test(text))).toEqual([]);
});
