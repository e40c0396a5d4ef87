import Fastify from 'fastify';
import { installExpoFetch } from '#test/phone/expoFetch';
import { fetchUncached } from './index.native';

test("a phone's HTTP client is told to store nothing", async () => {
  installExpoFetch();
  const server = Fastify().get('/', async ({ headers }) => headers);
  const answer = await fetchUncached(await server.listen(), { headers: { authorization: 'token' } });
  expect(await answer.json()).toMatchObject({ 'cache-control': 'no-store', authorization: 'token' });
  await server.close();
});
