import { TextDecoder } from 'node:util';
import { Code, createClient, type Client, type ConnectError } from '@connectrpc/connect';
import { createGrpcWebTransport } from '@connectrpc/connect-node';
import { toBuffer } from 'bwip-js/node';
import { bookEntries, newEntry } from '../ledger';
import { Auth } from '../proto/tobrin/auth/v1/auth_pb';
import { ClaimLotteryPrizeFormat_ClaimLotteryPrizeStatusEnum as ClaimStatus } from '../proto/tobrin/gamification/v1/lottery_pb';
import { GamificationService, type GamificationStreamReply } from '../proto/tobrin/gamification/v1/service_pb';
import { MLMixerService } from '../proto/tobrin/mlmixer/v1/mlmixer_pb';
import { demoUser } from '../seed/users';
import { startSandbox, type RunningSandbox } from '../server';
import { testClient } from '../testClient';

const OAT_DRINK = '9520001100215';
const TAKES_ALL = 'stockholm-1';

let sandbox: RunningSandbox;
let rest: ReturnType<typeof testClient>;
let call: { headers: { authorization: string } };
let gamification: Client<typeof GamificationService>;

const clientOf = <Service extends typeof Auth | typeof MLMixerService | typeof GamificationService>(service: Service) =>
  createClient(service, createGrpcWebTransport({ baseUrl: sandbox.url, httpVersion: '1.1' }));

beforeAll(async () => {
  sandbox = await startSandbox();
  gamification = clientOf(GamificationService);
});
beforeEach(async () => {
  sandbox.steer.reset();
  rest = testClient(sandbox);
  const { headers } = await rest.signIn();
  call = { headers: { authorization: headers.get('authorization')! } };
});
afterAll(() => sandbox.stop());

test('the token check tells what the REST API would say', async () => {
  const { checkToken } = clientOf(Auth);
  expect(await checkToken({}, call)).toMatchObject({ status: 'VALID' });
  sandbox.steer.expireTokens();
  expect(await checkToken({}, call)).toMatchObject({ status: 'EXPIRED' });
  expect(await checkToken({})).toMatchObject({ status: 'REFUSED' });
  await expect(gamification.getLevels({}, call)).rejects.toMatchObject({ code: Code.Unauthenticated });
});

describe('the classifier', () => {
  const photo = (content: Buffer) =>
    ({ input: { case: 'imageBase64', value: `data:image/jpeg;base64,${content.toString('base64')}` } }) as const;
  // The code reader needs more encodings than Expo's own decoder has.
  beforeAll(() => void Object.assign(globalThis, { TextDecoder }));

  test('sees a package that can then be scanned', async () => {
    let token = '';
    const onHeader = (headers: Headers) => void (token = headers.get('x-object-result')!);
    const picture = await toBuffer({ bcid: 'ean13', text: OAT_DRINK, padding: 9, backgroundcolor: 'ffffff' });
    const { results, status } = await clientOf(MLMixerService).predict(photo(picture), { ...call, onHeader });
    expect(results).toMatchObject([{ materialType: { value: 'carton' }, product: { value: OAT_DRINK } }]);
    expect(sandbox.state.pictures.get(status.split('/').pop()!)?.bytes).toEqual(picture);

    const items = results.map((code) => ({ code, code_type: 'ml_recognition' }));
    const scan = (seen: object[]) => rest.post('/scans/multi_pre', { type: 'ml_recognition', items: seen, token });
    expect((await scan([...items, ...items])).body.error_code).toBe('scan_code_no_exist_in_jwt');
    expect((await scan(items)).body.results).toMatchObject([{ package_id: OAT_DRINK }]);
  });

  test('finds nothing, and keeps the photo', async () => {
    const failure = await clientOf(MLMixerService)
      .predict(photo(Buffer.from('no picture')), call)
      .catch((error: ConnectError) => error);
    expect(failure).toMatchObject({ code: Code.NotFound });
    expect(sandbox.state.pictures.has((failure as ConnectError).rawMessage.split('/').pop()!)).toBe(true);
  });
});

test('a drop-off is told to the phone, also of a user with half a Coin: balance, level and three receipts', async () => {
  bookEntries(sandbox, newEntry(demoUser.id, 'transfers', { points: 0.5 }));
  const updates = gamification.gamificationUpdatesStream({}, call)[Symbol.asyncIterator]();
  const next = async () => (await updates.next()).value as GamificationStreamReply;
  const xpOf = ({ payload }: GamificationStreamReply) =>
    payload.case === 'levelPayload' ? payload.value.currentUserXp : undefined;
  const before = xpOf(await next())!;

  const item = { code: OAT_DRINK, code_type: 'ean13' };
  const { body } = await rest.post('/scans/multi_pre', { type: 'barcodes', items: [item] });
  await rest.post('/scans/recycle', { stationId: TAKES_ALL, scanIds: [body.results[0]._id] });

  const told: GamificationStreamReply[] = [];
  while (told.at(-1)?.action !== 'CHALLENGES') told.push(await next());
  expect(told.map(({ type }) => type)).toEqual([
    ...['balance', 'level', 'streak', 'mission', 'balance', 'level', 'lottery'],
    ...['recycleReceipts', 'recycleReceipts', 'recycleReceipts'],
  ]);
  expect(xpOf(told.findLast(({ type }) => type === 'level')!)).toBe(before + 12);
  expect(told.at(-3)).toMatchObject({
    action: 'RECYCLEBAG',
    payload: { value: { recycleReceipts: [{ reward: { points: 5 } }] } },
  });
});

test('a prize is paid out once', async () => {
  const claim = () => gamification.claimLotteryPrize({ lotteryHistoryId: 'lottery-autumn' }, call);
  const payments = () => sandbox.state.history.filter(({ owner, type }) => owner === demoUser.id && type === 'lottery');
  expect(await claim()).toMatchObject({ success: true, result: { status: ClaimStatus.VALID, prize: { points: 200 } } });
  expect(await claim()).toMatchObject({ success: false, result: { status: ClaimStatus.INVALID } });
  expect(payments()).toMatchObject([{ points: 200 }]);
});
