import { once } from 'node:events';
import { createServer, type Http2ServerRequest, type ServerHttp2Session } from 'node:http2';
import type { AddressInfo } from 'node:net';
import { cors, createContextValues, type ConnectRouter } from '@connectrpc/connect';
import { fastifyConnectPlugin } from '@connectrpc/connect-fastify';
import { connectNodeAdapter } from '@connectrpc/connect-node';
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

/** Serves the gRPC services to browsers, beside the REST API. */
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

/** Serves them to phones, which speak plain gRPC over HTTP/2. Takes a free port when none is given. */
export async function startGrpcServer(sandbox: Sandbox, port = 0) {
  const server = createServer(
    connectNodeAdapter({
      routes: services(sandbox),
      interceptors: interceptors(sandbox.state),
      contextValues: (request) =>
        createContextValues().set(hangUpKey, () => (request as Http2ServerRequest).stream.session?.destroy()),
    }),
  );
  const sessions = new Set<ServerHttp2Session>();
  server.on('session', (session) => {
    sessions.add(session);
    session.once('close', () => sessions.delete(session));
  });
  server.listen(port, 'localhost');
  await once(server, 'listening');
  return {
    /** Host and port, as the app's settings name a gRPC service. */
    address: `localhost:${(server.address() as AddressInfo).port}`,
    stop() {
      sessions.forEach((session) => session.destroy());
      server.close();
    },
  };
}
