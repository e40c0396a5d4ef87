import type { AddressInfo } from 'node:net';
import cors from '@fastify/cors';
import multipart from '@fastify/multipart';
import fastify from 'fastify';
import { addEnvelope } from './envelope';
import { registerGrpc } from './grpc/server';
import { logUnknownFields } from './logUnknownFields';
import { refuseOtherOrigins } from './refuseOtherOrigins';
import { registerService } from './routes';
import { registerAccountOrders } from './routes/accountOrders';
import { registerPlaces } from './routes/places';
import { registerSite } from './routes/site';
import { registerSocialAccounts } from './routes/socialAccounts';
import { registerStationClassifier } from './routes/stationPhotos';
import { registerSteering } from './routes/steering';
import { registerTiles } from './routes/tiles';
import { createSandbox } from './sandbox';
import { MAX_PICTURE_BYTES } from './uploads';

export type StartOptions = {
  /** A free one when absent. */
  port?: number;
  /** The built web app, served under `/app/`. */
  staticDir?: string;
  /** Where the app is served instead, when another program does it. */
  appUrl?: string;
  /** Keeps the codes that the service "sends", and the fields that it drops, out of the log. */
  quiet?: boolean;
  /** What the app signs its payments with, if it wasn't built with the key of this machine. */
  signingKey?: string;
};

/** Starts the service inside this process. Any number of them run side by side, each with a memory of its own. */
export async function startSandbox({
  port = 0,
  staticDir,
  appUrl = staticDir && '/app/',
  quiet = true,
  signingKey,
}: StartOptions = {}) {
  const sandbox = createSandbox(signingKey);
  if (!quiet) {
    sandbox.events.on('message', ({ purpose, to, code }) => console.log(`${purpose}, for ${to}: ${code}`));
  }

  const app = fastify({ forceCloseConnections: true });
  refuseOtherOrigins(app);
  if (!quiet) logUnknownFields(app);
  app.register(cors, {
    methods: ['GET', 'POST', 'PATCH', 'DELETE'],
    exposedHeaders: ['authorization', 'etag', 'x-object-result'],
  });
  app.register(multipart, { limits: { fileSize: MAX_PICTURE_BYTES } });
  addEnvelope(app);
  registerService(app, sandbox);
  registerGrpc(app, sandbox);
  registerStationClassifier(app, sandbox);
  registerSteering(app, sandbox);
  registerPlaces(app);
  registerSocialAccounts(app, sandbox);
  registerAccountOrders(app, sandbox);
  registerTiles(app);
  registerSite(app, sandbox, { staticDir, appUrl });
  await app.listen({ port, host: 'localhost' });

  const url = `http://localhost:${(app.server.address() as AddressInfo).port}`;
  return {
    ...sandbox,
    url,
    /** Base of the REST API. */
    apiUrl: `${url}/api`,
    analyticsUrl: `${url}/analytics`,
    async stop() {
      await app.close();
    },
  };
}

export type RunningSandbox = Awaited<ReturnType<typeof startSandbox>>;
