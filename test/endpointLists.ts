import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import fastify from 'fastify';
import type { EndpointHandler } from '#/api/rest/Api';
import * as endpoints from '#/api/rest/endpoints';
import { registerService } from '#sandbox/routes';
import { createSandbox } from '#sandbox/sandbox';

const SOURCE = join(__dirname, '../src');

/** The app's own source, without its tests, texts and generated code. */
export const sources = readdirSync(SOURCE, { recursive: true, encoding: 'utf8' })
  .filter((name) => /\.tsx?$/.test(name) && !/\.test\.|catalogs|proto/.test(name))
  .map((name) => ({ path: join(SOURCE, name), text: readFileSync(join(SOURCE, name), 'utf8') }));

const imported = sources
  .flatMap(({ text }) => [...text.matchAll(/import {([^}]*)} from '(?:\.|\S*\/rest)\/endpoints'/g)])
  .flatMap(([, names]) => names!.split(',').map((name) => name.trim().split(' ')[0]!));

/** The table holds the service's whole vocabulary; the app sends what it imports of it. */
export const sentEndpoints = [...new Set(imported)]
  .filter((name) => name in endpoints)
  .map((name) => (endpoints as Record<string, EndpointHandler<unknown>>)[name]!.endpointInfo);

/** `POST /a/:id/?b=:c` → `POST /a/:/` */
export const routeOf = (method: string, path: string) =>
  `${method.toUpperCase()} ${path.replace(/\?.*/, '').replace(/:\w+/g, ':')}`;

/** All that the sandbox answers over REST. */
export async function listRoutes() {
  const routes: { method: string; url: string }[] = [];
  const app = fastify().addHook('onRoute', ({ method, url }) => void routes.push({ method: String(method), url }));
  registerService(app, createSandbox());
  await app.ready();
  return routes;
}
