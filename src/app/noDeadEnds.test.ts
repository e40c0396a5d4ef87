import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import fastify from 'fastify';
import { GRPC_ENDPOINTS } from '#/api/grpc/endpoints';
import type { EndpointHandler } from '#/api/rest/Api';
import * as endpoints from '#/api/rest/endpoints';
import * as imageServices from '#/api/rest/imageServices';
import { AppConfig } from '#/core/config/AppConfig';
import { authService } from '#sandbox/grpc/authService';
import { gamificationService } from '#sandbox/grpc/gamificationService';
import { registerService } from '#sandbox/routes';
import { createSandbox } from '#sandbox/sandbox';
import { watchers } from './watchers';

const SOURCE = join(__dirname, '..');

const sources = readdirSync(SOURCE, { recursive: true, encoding: 'utf8' })
  .filter((name) => /\.tsx?$/.test(name) && !/\.test\.|catalogs|proto/.test(name))
  .map((name) => ({ path: join(SOURCE, name), text: readFileSync(join(SOURCE, name), 'utf8') }));

/** The table holds the service's whole vocabulary; the app sends what it imports of it. */
const importedEndpoints = sources
  .flatMap(({ text }) => [...text.matchAll(/import {([^}]*)} from '(?:\.|\S*\/rest)\/endpoints'/g)])
  .flatMap(([, names]) => names!.split(',').map((name) => name.trim().split(' ')[0]!))
  // Receipts borrow the headers of these, and go to the address of the image service.
  .filter((name) => name in endpoints && !['createReceipt', 'updateReceiptImage'].includes(name));

/** `POST /a/:id/?b=:c` → `POST /a/:/` */
const routeOf = (method: string, path: string) =>
  `${method.toUpperCase()} ${path.replace(/\?.*/, '').replace(/:\w+/g, ':')}`;

test('the sandbox has a route for every REST request that the app can send', async () => {
  const served: string[] = [];
  const app = fastify().addHook('onRoute', ({ method, url }) => void served.push(routeOf(String(method), url)));
  registerService(app, createSandbox());
  await app.ready();

  const sent = importedEndpoints.map((name) => {
    const { method, path } = (endpoints as Record<string, EndpointHandler<unknown>>)[name]!.endpointInfo;
    return routeOf(method, (name === 'getPersonalImpactApi' ? '/analytics' : '/api') + path);
  });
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
