import { cors, createContextValues, type ConnectRouter } from '@connectrpc/connect';
import { fastifyConnectPlugin } from '@connectrpc/connect-fastify';
import type { FastifyInstance } from 'fastify';
import { Auth } from '../proto/tobrin/auth/v1/auth_pb';
import { GamificationService } from '../proto/tobrin/gamification/v1/service_pb';
import { MLMixerService } from '../proto/tobrin/mlmixer/v1/mlmixer_pb';
import type { Sandbox } from '../sandbox';
import { announce } from './announcements';
import { authService } from './authService';
import { classifierService } from './classifierService';
import { hangUpKey } from './contextKeys';
import { gamificationService } from './gamificationService';
import { interceptors } from './interceptors';

const services = (sandbox: Sandbox) => (router: ConnectRouter) =>
  router
    .service(Auth, authService(sandbox))
    .service(MLMixerService, classifierService(sandbox))
    .service(GamificationService, gamificationService(sandbox));

/** Serves the gRPC services beside the REST API, in gRPC-Web: browsers speak it, and phones where there is no TLS. */
export function registerGrpc(app: FastifyInstance, sandbox: Sandbox): void {
  announce(sandbox);
  app.register(async (part) => {
    part.addHook('onRequest', async (_request, reply) => {
      const exposed = [reply.getHeader('access-control-expose-headers'), ...cors.exposedHeaders];
      reply.header('access-control-expose-headers', exposed.filter(Boolean).join(', '));
    });
    part.register(fastifyConnectPlugin, {
      routes: services(sandbox),
      interceptors: interceptors(sandbox.state),
      contextValues: ({ raw }) => createContextValues().set(hangUpKey, () => raw.socket.destroy()),
    });
  });
}
