import { once } from 'node:events';
import { createServer } from 'node:http2';
import type { AddressInfo } from 'node:net';
import {
  Metadata,
  Server,
  ServerCredentials,
  status,
  type handleServerStreamingCall,
  type handleUnaryCall,
} from '@grpc/grpc-js';
import { startSandbox } from '#sandbox/server';
import { installExpoFetch } from '#test/phone/expoFetch';
import { startGrpcCall, type GrpcCall, type GrpcMetadata, type GrpcStatus } from './index.native';

type Unary = handleUnaryCall<Buffer, Buffer>;
type Stream = handleServerStreamingCall<Buffer, Buffer>;

const bytes = (text: string) => Buffer.from(text);
const same = (message: Buffer) => message;
const coding = { requestSerialize: same, requestDeserialize: same, responseSerialize: same, responseDeserialize: same };
const servers: Server[] = [];

/** A service of another make than ours, with the one method `/test.Service/Call`. */
async function serve(handler: { unary: Unary } | { stream: Stream }) {
  const server = new Server();
  servers.push(server);
  const isStream = 'stream' in handler;
  server.addService(
    { call: { path: '/test.Service/Call', requestStream: false, responseStream: isStream, ...coding } },
    { call: isStream ? handler.stream : handler.unary },
  );
  const port = await new Promise((resolve) =>
    server.bindAsync('127.0.0.1:0', ServerCredentials.createInsecure(), (_error, bound) => resolve(bound)),
  );
  return { server, target: { host: `127.0.0.1:${port}`, isStream } };
}

function call(target: Pick<GrpcCall, 'host'> & Partial<GrpcCall>, onMessage?: () => void) {
  const defaults = { secure: true, path: '/test.Service/Call', request: bytes('ping'), metadata: {}, isStream: false };
  const messages: string[] = [];
  let headers: GrpcMetadata | undefined;
  return new Promise<GrpcStatus & { messages: string[]; headers?: GrpcMetadata; trailers: GrpcMetadata }>((resolve) =>
    startGrpcCall(
      { ...defaults, signal: new AbortController().signal, ...target },
      {
        onHeaders: (received) => (headers = received),
        onMessage(message) {
          messages.push(Buffer.from(message).toString());
          onMessage?.();
        },
        onEnd: (end, trailers) => resolve({ ...end, messages, headers, trailers }),
      },
    ),
  );
}

beforeAll(installExpoFetch);
afterEach(() => servers.splice(0).forEach((server) => server.forceShutdown()));

test('a unary call carries its metadata and time limit, and brings headers and a long answer', async () => {
  const long = 'x'.repeat(300_000);
  let heard: { request: string; token: unknown; timeLeft: number } | undefined;
  const { target } = await serve({
    unary(incoming, answer) {
      const timeLeft = Number(incoming.getDeadline()) - Date.now();
      heard = { request: incoming.request.toString(), token: incoming.metadata.get('authorization'), timeLeft };
      incoming.sendMetadata(Metadata.fromHttp2Headers({ 'x-object-result': 'seen' }));
      answer(null, bytes(long));
    },
  });
  const outcome = await call({ ...target, metadata: { authorization: 'token' }, timeout: 10_000 });
  expect(outcome).toMatchObject({ code: 0, messages: [long], headers: { 'x-object-result': 'seen' } });
  expect(heard).toMatchObject({ request: 'ping', token: ['token'] });
  expect(heard?.timeLeft).toBeLessThanOrEqual(10_000);
});

test.each([
  [status.NOT_FOUND, 'Nothing in pictures/å 1'],
  [status.UNAUTHENTICATED, 'The token has expired'],
])('a refusal with the code %d keeps its text and metadata', async (code, details) => {
  const metadata = Metadata.fromHttp2Headers({ reason: 'why' });
  const unary = await serve({ unary: (_incoming, answer) => answer({ code, details, metadata }) });
  const stream = await serve({ stream: (outgoing) => outgoing.emit('error', { code, details, metadata }) });
  for (const { target } of [unary, stream]) {
    expect(await call(target)).toMatchObject({ code, detail: details, messages: [], trailers: { reason: 'why' } });
  }
});

test('a unary call that fails after its headers is no success', async () => {
  const { target } = await serve({
    unary(incoming, answer) {
      incoming.sendMetadata(new Metadata());
      answer({ code: status.INTERNAL });
    },
  });
  expect(await call(target)).toMatchObject({ code: status.UNKNOWN, messages: [] });
});

test('a stream brings its messages as they come, and its unseen status is no success', async () => {
  let finish = () => {};
  const { target } = await serve({
    stream(outgoing) {
      outgoing.write(bytes('first'));
      finish = () => {
        finish = () => {};
        ['second', '', 'third'].forEach((text) => outgoing.write(bytes(text)));
        outgoing.emit('error', { code: status.UNAUTHENTICATED });
      };
    },
  });
  const outcome = await call(target, () => finish());
  expect(outcome).toMatchObject({ code: status.UNAVAILABLE, messages: ['first', 'second', '', 'third'] });
});

test('a cut stream is lost, and so is a call to a host that is gone', async () => {
  const { server, target } = await serve({ stream: (outgoing) => outgoing.write(bytes('first')) });
  expect(await call(target, () => server.forceShutdown())).toMatchObject({
    code: status.UNAVAILABLE,
    messages: ['first'],
  });
  expect(await call(target)).toMatchObject({ code: status.UNAVAILABLE, messages: [] });
});

test('the service hears of a cancelled call', async () => {
  let cancelled: Promise<unknown> | undefined;
  const { target } = await serve({
    stream(outgoing) {
      cancelled = once(outgoing, 'cancelled');
      outgoing.write(bytes('first'));
    },
  });
  const connection = new AbortController();
  await call({ ...target, signal: connection.signal }, () => connection.abort());
  await expect(cancelled).resolves.toBeDefined();
});

test('calls to two hosts at once each reach their own', async () => {
  const hosts = await Promise.all(['a', 'b'].map((name) => serve({ unary: (_, answer) => answer(null, bytes(name)) })));
  const outcomes = await Promise.all(hosts.map(({ target }) => call(target)));
  expect(outcomes.map(({ messages }) => messages)).toEqual([['a'], ['b']]);
});

test.each([
  ['half a message', 200, 'application/grpc', [0, 0, 0, 0, 9, 1, 2], status.UNAVAILABLE, true],
  ['the page of a proxy, though it reads as a message', 200, 'text/html', [0, 0, 0, 0, 0], status.UNAVAILABLE, true],
  ["the page of a company's filter", 403, 'text/html', [], status.UNKNOWN, false],
  ["a proxy's page that asks for a sign-in", 401, 'text/html', [], status.UNAUTHENTICATED, false],
  ['a gateway without its service', 503, 'text/plain', [], status.UNAVAILABLE, false],
])('%s fails a unary call', async (_name, answered, type, body, code, isLost) => {
  const server = createServer((_request, response) =>
    response.writeHead(answered, { 'content-type': type }).end(Buffer.from(body)),
  );
  await once(server.listen(0, '127.0.0.1'), 'listening');
  const outcome = await call({ host: `127.0.0.1:${(server.address() as AddressInfo).port}` });
  server.close();
  expect(outcome).toMatchObject({ code, messages: [] });
  expect(Boolean(outcome.isLost)).toBe(isLost);
});

test('the sandbox, which has no TLS, is reached in gRPC-Web', async () => {
  const sandbox = await startSandbox();
  const target = { host: new URL(sandbox.url).host, secure: false, request: new Uint8Array() };
  const checked = await call({ ...target, path: '/tobrin.auth.v1.Auth/CheckToken' });
  const refused = await call({ ...target, path: '/tobrin.gamification.v1.GamificationService/GetLevels' });
  await sandbox.stop();
  expect(checked).toMatchObject({ code: 0, messages: [expect.stringContaining('REFUSED')] });
  expect(refused).toMatchObject({ code: status.UNAUTHENTICATED });
});
