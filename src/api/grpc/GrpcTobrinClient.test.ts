import cors from '@fastify/cors';
import fastify, { type FastifyInstance } from 'fastify';
import type { AddressInfo } from 'node:net';
import { issueToken } from '#sandbox/auth';
import { registerGrpc } from '#sandbox/grpc/server';
import { updateStreams } from '#sandbox/grpc/updateStreams';
import { createSandbox } from '#sandbox/sandbox';
import { demoUser } from '#sandbox/seed/users';
import * as gamification from '../proto/tobrin/gamification/v1/service';
import { GamificationServiceClient } from '../proto/tobrin/gamification/v1/service.client';
import { GrpcTobrinClient } from './GrpcTobrinClient';

let app: FastifyInstance;
const sandbox = createSandbox();
beforeAll(async () => {
  app = fastify({ forceCloseConnections: true });
  app.register(cors);
  registerGrpc(app, sandbox);
  await app.listen({ port: 0, host: 'localhost' });
});
afterAll(() => app.close());
test('x', async () => {
  const host = `localhost:${(app.server.address() as AddressInfo).port}`;
  const client = new GrpcTobrinClient(host, { authorization: issueToken(sandbox.state, demoUser) }, GamificationServiceClient, gamification);
  const a = await client.unaryCall('getLevels', 'LevelsRequest', { currentLevel: 2 });
  console.log(a.status, a.headers, a.trailers, a.response.results.length);
  const s = client.streamCall('gamificationUpdatesStream', 'GamificationStreamRequest', {})!;
  const it = s.result[Symbol.asyncIterator]();
  console.log(JSON.stringify(await it.next()));
  updateStreams(sandbox).push(demoUser, { type: 'x' }, { type: 'y' });
  console.log(JSON.stringify([await it.next(), await it.next()]));
  updateStreams(sandbox).drop();
  console.log(await it.next().catch((e) => [e.code, e.detail]));
  client.setHeader('authorization', '');
  console.log(await client.unaryCall('getLevels', 'LevelsRequest', {}).then(()=>1, (e) => [e.code, e.detail, e.trailers]));
});
