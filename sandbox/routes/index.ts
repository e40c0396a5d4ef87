import type { FastifyInstance } from 'fastify';
import { checkToken } from '../auth';
import { nextDisturbance } from '../disturbances';
import type { FieldsProvider } from '../fields';
import { Refusal } from '../Refusal';
import type { Sandbox } from '../sandbox';
import type { SandboxState } from '../state';
import { appInfoRoutes } from './appInfo';
import { balanceRoutes } from './balance';
import { brandRoutes } from './brands';
import { guideRoutes } from './guides';
import { invitationRoutes } from './invitations';
import { binClassifierRoutes, ownStationRoutes } from './ownStations';
import { problemRoutes } from './problems';
import { profileRoutes } from './profile';
import type { Routes } from './Routes';
import { scanRoutes } from './scans';
import { signInRoutes } from './signIn';
import { stationRoutes } from './stations';

const API: Routes[] = [
  appInfoRoutes,
  balanceRoutes,
  brandRoutes,
  guideRoutes,
  invitationRoutes,
  ownStationRoutes,
  problemRoutes,
  profileRoutes,
  scanRoutes,
  signInRoutes,
  stationRoutes,
];

const ANALYTICS: Routes[] = [binClassifierRoutes];

/** Everything that the app asks of the service over REST. */
export function registerService(app: FastifyInstance, sandbox: Sandbox): void {
  for (const [prefix, features] of Object.entries({ '/api': API, '/analytics': ANALYTICS })) {
    app.register(
      async (part) => {
        disturbAnswers(part, sandbox.state);
        requireSignIn(part, sandbox.state);
        for (const feature of features) feature(part.withTypeProvider<FieldsProvider>(), sandbox);
      },
      { prefix },
    );
  }
}

function disturbAnswers(part: FastifyInstance, state: SandboxState) {
  part.addHook('onRequest', async ({ method, routeOptions, raw }, reply) => {
    const route = `${method} ${routeOptions.url?.slice(part.prefix.length)}`;
    const { drop, status, errorCode, error } = (await nextDisturbance(state, route)) ?? {};
    if (drop) {
      reply.hijack();
      raw.destroy();
    } else if (status) {
      throw new Refusal(errorCode ?? 'disturbed', error ?? 'The sandbox was told to fail.', { status });
    }
  });
}

function requireSignIn(part: FastifyInstance, state: SandboxState) {
  part.addHook('onRequest', async (request) => {
    if (request.routeOptions.config.open) return;
    const { status, user } = checkToken(state, request.headers.authorization);
    if (status !== 'VALID') throw new Refusal('token_expired', 'The access token is not valid.', { status: 401 });
    request.user = user;
  });
}
