import type { DropOff } from './recycling';
import { startSandbox, type RunningSandbox } from './server';
import { readSigned } from './signedText';
import { testClient } from './testClient';

const OAT_DRINK = '9520001100215';
const TOMATOES = '9520001300233';
const LEMON_CAN = '9520001600128';
const TAKES_ALL = 'stockholm-1';
const GLASS_AND_METAL = 'stockholm-3';

let sandbox: RunningSandbox;
let client: ReturnType<typeof testClient>;
beforeAll(async () => {
  sandbox = await startSandbox();
});
beforeEach(async () => {
  sandbox.steer.reset();
  client = testClient(sandbox);
  await client.signIn();
});
afterAll(() => sandbox.stop());

const scan = async (...codes: string[]) =>
  client.post('/scans/multi_pre', { type: 'barcodes', items: codes.map((code) => ({ code, code_type: 'ean13' })) });
const idsOf = ({ body }: { body: { results: { _id: string }[] } }) => body.results.map(({ _id }) => _id);
const balance = async () =>
  readSigned((await client.get('/transactions/balance')).body.result) as Record<string, number>;
const dropOff = (stationId: string, scanIds: string[]) => client.post('/scans/recycle', { stationId, scanIds });

test('bag, receipt, balance and history tell the same', async () => {
  const before = await balance();
  const scanned = await scan(OAT_DRINK, TOMATOES);
  const bag = await client.get('/scans/pre');
  expect(idsOf(bag)).toEqual(idsOf(scanned).reverse());

  const told: DropOff[] = [];
  sandbox.events.once('dropOff', (event) => told.push(event));
  const receipt = await dropOff(TAKES_ALL, idsOf(scanned));
  expect(told[0]?.receiptId).toBe(receipt.body.results[0].data.enums.receipt_id);
  expect(idsOf(await client.get('/scans/pre'))).toEqual([]);

  const after = await balance();
  const history = (await client.get('/users/history?status=SUCCESS&limit=4')).body.results;
  for (const amount of ['points', 'cash', 'xp'] as const) {
    const earned = scanned.body.results
      .flatMap(({ data }: any) => [...data.value.scan_reward, ...data.value.recycle_reward]) // eslint-disable-line @typescript-eslint/no-explicit-any
      .reduce((sum: number, { data }: { data: Record<string, number> }) => sum + data[amount]!, 0);
    expect(after[amount]! - before[amount]!).toBeCloseTo(earned);
    expect(history.reduce((sum: number, row: Record<string, number>) => sum + row[amount]!, 0)).toBeCloseTo(earned);
  }
});

test('a drop-off that is sent twice counts once', async () => {
  const ids = idsOf(await scan(OAT_DRINK));
  await dropOff(TAKES_ALL, [...ids, ...ids]);
  const before = await balance();
  expect((await dropOff(TAKES_ALL, ids)).body.error_code).toBe('scan_not_found');
  expect(await balance()).toEqual(before);
});

test('a station that does not take one of the packages takes none', async () => {
  const ids = idsOf(await scan(OAT_DRINK, TOMATOES));
  expect((await dropOff(GLASS_AND_METAL, ids)).body.error_code).toBe('station_wrong_material');
  expect(idsOf(await client.get('/scans/pre'))).toHaveLength(2);
});

test('a station under review leaves the reward pending', async () => {
  const before = await balance();
  await dropOff('station-under-review', idsOf(await scan(OAT_DRINK)));
  expect(await balance()).toMatchObject({ points: before.points, pending_points: 5 });
});

test('what was earned at an own station under review is paid when that is deleted', async () => {
  const own = 'home-of-the-demo-user';
  sandbox.state.stations.find(({ _id }) => _id === own)!.data.status = 'PENDING';
  const before = await balance();
  await dropOff(own, idsOf(await scan(OAT_DRINK)));
  expect((await balance()).pending_points).toBe(5);
  await client.send('DELETE', `/station/${own}`);
  expect(await balance()).toMatchObject({ points: before.points! + 5, pending_points: 0 });
});

test('the same package earns more than XP once a day, unless it is taken out of the bag', async () => {
  const [first] = idsOf(await scan(OAT_DRINK));
  const again = await scan(OAT_DRINK);
  expect(again.body.results[0].data).toMatchObject({ enums: { overLimit: true }, value: { points: 0, xp: 10 } });
  for (const id of [first, ...idsOf(again)]) await client.send('DELETE', `/scans/pre/${id}`);
  expect((await scan(OAT_DRINK)).body.results[0].data.enums.overLimit).toBe(false);
});

test('a barcode that is sent several times over brings nothing', async () => {
  expect((await scan(TOMATOES, OAT_DRINK, TOMATOES)).body.error_code).toBe('invalid_request');
  expect(idsOf(await client.get('/scans/pre'))).toEqual([]);
});

test('a package with a deposit is refused with its facts, an unknown one is taken with questions', async () => {
  expect((await scan(LEMON_CAN)).body).toMatchObject({
    error_code: 'scan_code_has_deposit',
    extra_info: { scanData: { name: 'Sparkling lemon, 330 ml' } },
  });
  const unknown = (await scan('4006381333931')).body.results[0];
  expect(unknown).toMatchObject({ allowToChange: true, data: { enums: { name: '-', unknownPackage: true } } });
  const told = new FormData();
  told.append('code', '4006381333931');
  told.append('material', 'glass');
  await client.post('/packages/crowdsourced', told);
  expect((await client.get('/scans/pre')).body.results[0].material._id).toBe('glass');
  expect((await dropOff(TAKES_ALL, [unknown._id])).status).toBe(200);
});

test('nobody reaches into the bag of another', async () => {
  const ids = idsOf(await scan(OAT_DRINK));
  await client.signIn('friend@example.com', 'recycle2');
  expect((await dropOff(TAKES_ALL, ids)).status).toBe(404);
  expect((await client.send('DELETE', `/scans/pre/${ids[0]}`)).status).toBe(404);
});
