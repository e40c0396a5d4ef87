import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { isUrlFound } from './isUrlFound';

let server: Server;
beforeAll((done) => {
  server = createServer(({ url }, answer) => {
    const status = Number(url!.slice(1));
    answer.writeHead(status, status === 302 ? { location: '/404' } : {}).end();
  }).listen(0, done);
});
afterAll(() => void server.close());

test.each([
  [200, true],
  [204, false],
  [302, false],
  [404, false],
])('an address that answers %d is found: %p', async (status, isFound) => {
  const { port } = server.address() as AddressInfo;
  expect(await isUrlFound(`http://localhost:${port}/${status}`)).toBe(isFound);
});

test('an address that does not answer is not found', async () => {
  expect(await isUrlFound('http://localhost:1/')).toBe(false);
});
