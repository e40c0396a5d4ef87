import { startSandbox, type RunningSandbox } from '../server';
import { testClient } from '../testClient';

let sandbox: RunningSandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
});
afterAll(() => sandbox.stop());

test('a private station comes with its photo and belongs to its owner alone', async () => {
  const form = new FormData();
  form.append('img', new Blob(['photo'], { type: 'image/jpeg' }), 'bins.jpg');
  const fields = {
    name: 'My bins',
    type_id: ['glass'],
    public: false,
    coords: { lat: 59.33, lng: 18.07 },
    mode: 'auto',
  };
  for (const [name, value] of Object.entries(fields)) {
    form.append(name, typeof value === 'string' ? value : JSON.stringify(value));
  }
  const owner = testClient(sandbox);
  await owner.signIn();
  const { result } = (await owner.send('POST', '/station/v2/create', form)).body;
  expect(result.data).toMatchObject({
    name: 'My bins',
    type_id: ['glass'],
    status: 'APPROVED',
    location: { coordinates: [18.07, 59.33] },
    picture: { source: expect.stringContaining(sandbox.url) },
  });

  const around = { lat: 59.33, lng: 18.07, radius: 0.1, stationTypes: ['glass'] };
  const found = async (client: typeof owner) =>
    (await client.post('/station/radius', around)).body.stations.map(({ _id }: { _id: string }) => _id);
  const other = testClient(sandbox);
  await other.signIn('friend@example.com', 'recycle2');
  expect(await found(owner)).toContain(result._id);
  expect(await found(other)).not.toContain(result._id);
  expect((await other.send('DELETE', `/station/${result._id}`)).status).toBe(404);
});
