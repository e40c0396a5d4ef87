import { TextDecoder } from 'node:util';
import type { Action } from '@reduxjs/toolkit';
import { toBuffer } from 'bwip-js/node';
import { grpcMLMixerClient } from '#/api/grpc/clients';
import { LONGEST_LOOK, LONGEST_WORK } from '#/api/lostAnswers/stages';
import { getBalance } from '#/api/rest/endpoints';
import { UNCONFIRMED } from '#/api/rest/handleError';
import { refetchWatchers } from '#/app/start/refetch';
import { getOfflineQueue } from '#/api/rest/offlineQueue';
import { readRefusal } from '#/api/rest/readRefusal';
import { accessToken } from '#/api/token/accessToken';
import { AppActions } from '#/core/app/appSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { privateRecyclingBag } from '#/core/appSettings/privateRecyclingBag';
import { LOCAL_SERVER, settings } from '#/core/config/settings';
import { UserActions } from '#/core/user/userSlice';
import { Cancelled } from '#/core/workflow/Cancelled';
import type { Watcher } from '#/core/workflow/watch';
import { HouseholdActions } from '#/features/household/householdSlice';
import { LevelsActions } from '#/features/levels/levelsSlice';
import { levelWatchers } from '#/features/levels/levelsWorkflows';
import { imageTools } from '#/platform/imageTools';
import { simulateLocation } from '#/platform/location/index.web';
import { simulatePermission } from '#/platform/permissions/index.web';
import { LocationPermissionsService } from '#/services/permissions/LocationPermissionsService';
import { PermissionStatus } from '#/services/permissions/PermissionStatus';
import { issueToken } from '#sandbox/auth';
import { updateStreams } from '#sandbox/grpc/updateStreams';
import { dropOff as recycle } from '#sandbox/recycling';
import { neighbours } from '#sandbox/seed/households';
import { demoUser, friendUser } from '#sandbox/seed/users';
import { changeTimeouts } from '#test/changeTimeouts';
import { makeStore } from '#test/makeStore';
import { serveSandbox } from '#test/serveSandbox';
import { until } from '#test/until';
import type { DropOffRequest } from './dropOff';
import type { ScanRequest } from './scanRequest';
import { ScannerActions2 } from './scannerSlice';
import { scannerWatchers } from './scannerWorkflows';

jest.mock('#/platform/imageTools', () => ({ imageTools: { edit: jest.fn(), toBase64: jest.fn() } }));

const OAT_DRINK = '9520001100215';
const YOGHURT = '9520001100345';
const TOMATOES = '9520001300233';
const LEMON_CAN = '9520001600128';
const UNKNOWN = '4006381333931';
const STOCKHOLM = { latitude: 59.334591, longitude: 18.06324 };

const sandbox = serveSandbox();
let app: ReturnType<typeof startApp>;
/** What a worker has not dealt with. */
const failures: unknown[] = [];

const { fetch } = globalThis;
const sent: { path: string; body: any }[] = []; // eslint-disable-line @typescript-eslint/no-explicit-any
/** What happens to the next answer of a route on its way here. */
const onTheWay: Record<string, (() => unknown) | undefined> = {};
globalThis.fetch = async (address, options) => {
  const path = String(address).replace(`${LOCAL_SERVER}/api`, '');
  const { body } = options ?? {};
  sent.push({ path, body: typeof body === 'string' ? JSON.parse(body) : body });
  const answer = await fetch(address, options);
  const interfere = onTheWay[path];
  delete onTheWay[path];
  await interfere?.();
  return answer;
};
const lose = () => {
  throw new Error('The connection is gone');
};
const bodiesOf = (path: string) => sent.filter((request) => request.path === path).map(({ body }) => body);

const startApp = (...more: Watcher[]) =>
  makeStore({
    watchers: [...scannerWatchers(), ...levelWatchers(), ...more],
    onFailure: (failure) => void failures.push(failure),
  });

function signIn(user = demoUser) {
  accessToken.value = issueToken(sandbox.state, user);
  app.dispatch(UserActions.loginSuccess({ id: user.id }));
}

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

const scanner = () => app.getState().scanner2;
const bag = () => scanner().recyclingBag.map(({ code }) => code);
const isIdle = () => Object.entries(scanner()).every(([field, value]) => !field.endsWith('InProgress') || !value);

const barcodes = (...codes: string[]): ScanRequest => ({
  type: 'barcodes',
  items: codes.map((code) => ({ code, code_type: 'ean-13' })),
});

/** Two scans in a row are two packages only when the guard's time lies between them. */
async function scan(...codes: string[]) {
  app.dispatch(ScannerActions2.setScanRequestStart(0));
  return (await app.ask(ScannerActions2.scan, barcodes(...codes))) as any; // eslint-disable-line @typescript-eslint/no-explicit-any
}

beforeEach(() => {
  Object.keys(onTheWay).forEach((path) => delete onTheWay[path]);
  simulatePermission('location', 'granted');
  simulateLocation(STOCKHOLM);
  app = startApp();
  app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  signIn();
  sent.length = 0;
});
afterEach(async () => {
  await until(isIdle);
  app.dispatch(UserActions.logout());
  await until(() => !updateStreams(sandbox).countOf(demoUser));
});

describe('a scan', () => {
  test('puts the package into the bag and answers with its record', async () => {
    const { metrics, ...answer } = await scan(OAT_DRINK);
    expect(answer[0]).toMatchObject({ code: OAT_DRINK, name: 'Oat drink, 1 l', rewards: { scan: { xp: 2 } } });
    expect(metrics).toMatchObject({ permissionEnd: expect.any(Number), responseEnd: expect.any(Number) });
    expect(bag()).toEqual([OAT_DRINK]);
    expect(app.getState().user.scanCounter).toBe(1);
    expect(app.getState().floatingRewards.items).toMatchObject([{ type: 'scan', reward: { xp: 2 } }]);
    expect(Object.keys(bodiesOf('/scans/multi_pre')[0])).toEqual([
      'items',
      'type',
      'deviceUID',
      'app_version',
      'geoInfo',
      'location',
    ]);
    expect(bodiesOf('/scans/multi_pre')[0].location).toEqual({ coords: { lat: 59.334591, lng: 18.06324 } });
  });

  test('goes into the bag half a second after one that took long to describe, and failed', async () => {
    const ask = (code: string) => app.ask(ScannerActions2.scan, barcodes(code));
    const check = jest.spyOn(LocationPermissionsService, 'check');
    check.mockImplementationOnce(() => pause(600).then(() => PermissionStatus.GRANTED));
    sandbox.steer.disturb({ on: 'POST /scans/multi_pre', times: 1, status: 500 });
    await expect(ask(OAT_DRINK)).rejects.toBeDefined();
    await ask(OAT_DRINK);
    expect(bag()).toEqual([OAT_DRINK]);
  });

  test('opens the update stream, which tells what it has brought, also right after the start', async () => {
    await scan(OAT_DRINK);
    await until(() => updateStreams(sandbox).countOf(demoUser));
  });

  test('goes out without a place where the user keeps it', async () => {
    simulatePermission('location', 'blocked');
    await scan(OAT_DRINK);
    const nowhere = { lat: '0', lng: '0' };
    expect(bodiesOf('/scans/multi_pre')).toMatchObject([{ location: { coords: nowhere }, geoInfo: nowhere }]);
  });

  test('of the same package again is a second one, which earns nothing', async () => {
    await scan(OAT_DRINK);
    expect((await scan(OAT_DRINK))[0]).toMatchObject({ code: OAT_DRINK, overLimit: true });
    expect(bag()).toEqual([OAT_DRINK, OAT_DRINK]);
  });

  test('that sees a code again at once is none', async () => {
    await scan(OAT_DRINK);
    expect(await app.ask(ScannerActions2.scan, barcodes(OAT_DRINK))).toBeUndefined();
    expect(bodiesOf('/scans/multi_pre')).toHaveLength(1);
    expect(bag()).toEqual([OAT_DRINK]);
  });

  test('of several packages shows them as one that is worth all', async () => {
    const [shown, ...others] = await scan(YOGHURT, OAT_DRINK, UNKNOWN);
    expect(others).toEqual([]);
    expect(shown).toMatchObject({ code: YOGHURT, sameMultiItems: 3, value: { points: 11, co2: 41, xp: 21 } });
    expect(app.getState().floatingRewards.items).toMatchObject([{ reward: { xp: 6 } }]);
    expect(bag()).toEqual([UNKNOWN, OAT_DRINK, YOGHURT]);
    expect(scanner().recyclingBag[0]).toMatchObject({ unknownPackage: true, allowToChange: true });
  });

  test('into a bag that could not be fetched brings the rest of it', async () => {
    sandbox.steer.fillBag(demoUser);
    sandbox.steer.disturb({ on: 'GET /scans/pre', times: 1, status: 500 });
    app.dispatch(ScannerActions2.getRecyclingBag());
    await until(isIdle);
    await scan(UNKNOWN);
    await until(() => bag().length === sandbox.state.scans.length);
    expect(bag()).toContain(TOMATOES);
  });

  test('that the service refuses tells why', async () => {
    await expect(scan(LEMON_CAN)).rejects.toMatchObject({
      errors: { errorCode: 'scan_code_has_deposit', errorExtra: { scanData: { name: 'Sparkling lemon, 330 ml' } } },
    });
    expect(bag()).toEqual([]);
  });

  test.each([
    'WIFI:S:home;T:WPA;P:secret;;',
    ' otpauth://totp/me?secret=S3CRET',
    'BEGIN:VCARD\nN:Berg',
    'tel:+46701740605',
  ])('of a code with another use goes nowhere: %s', async (code) => {
    const items = [{ code, code_type: 'qr' }];
    const refusal = await app.ask(ScannerActions2.scan, { type: 'barcodes', items }).catch(readRefusal);
    expect(refusal).toMatchObject({ message: 'Wrong barcode type', isFinal: true });
    expect([sent, bag()]).toEqual([[], []]);
  });

  const ownHost = settings.linkHosts[0];
  test.each([
    ['of a package', 'https://id.example/01/09520001100215/21/7'],
    ['whose address only names ours', `https://evil.example/?x=https://${ownHost}/group?code=NEIGHBOURS`],
    ['that signs in at another host by the name of ours', `https://${ownHost}@evil.example/group?code=NEIGHBOURS`],
  ])('of a QR code %s is one like any other', async (_which, code) => {
    await app.ask(ScannerActions2.scan, { type: 'barcodes', items: [{ code, code_type: 'qr' }] });
    expect(bag()).toEqual([code]);
  });

  test.each([
    ['scans_over_month_limit', () => expect(app.getState().app.scansLimitReached).toBe(true)],
    [
      'already_scan_interval',
      () =>
        expect(app.getState().appNotification.notifications).toMatchObject([{ message: 'Scan interval is reached' }]),
    ],
  ])('that is too much is told: %s', async (errorCode, expectNews) => {
    sandbox.steer.disturb({ on: 'POST /scans/multi_pre', times: 1, status: 400, errorCode });
    await expect(scan(OAT_DRINK)).rejects.toMatchObject({ errors: { errorCode } });
    expectNews();
  });

  test('without a network says so; the bag is fetched when the network is back', async () => {
    app.dispatch(AppActions.setIsOffline());
    await expect(scan(OAT_DRINK)).rejects.toMatchObject({ errors: { isOffline: true } });
    app.dispatch(ScannerActions2.getRecyclingBag());
    expect(isIdle()).toBe(true);
    expect(sent).toEqual([]);

    app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
    const [reload] = getOfflineQueue().dequeue();
    app.dispatch(reload!() as ReturnType<typeof ScannerActions2.getRecyclingBag>);
    await until(isIdle);
    expect(sent.map(({ path }) => path)).toEqual(['/scans/pre']);
  });
});

describe('a late answer', () => {
  test('reaches the bag, and a caller who has scanned on', async () => {
    const answer = sandbox.hold({ on: 'POST /scans/multi_pre', times: 1 });
    const late = scan(OAT_DRINK);
    await until(() => !sandbox.state.disturbances.length);
    await scan(YOGHURT);
    expect(bag()).toEqual([YOGHURT]);
    answer();
    const [found] = await late;
    expect(found.code).toBe(OAT_DRINK);
    expect(bag()).toEqual([OAT_DRINK, YOGHURT]);
  });

  test('leaves nothing with the next user', async () => {
    const answer = sandbox.hold({ on: 'POST /scans/multi_pre', times: 1 });
    app.dispatch<Action>(ScannerActions2.scan(barcodes(OAT_DRINK)));
    app.dispatch(ScannerActions2.getRecyclingBag());
    await until(() => !sandbox.state.disturbances.length);
    app.dispatch(UserActions.logout());
    const after = scanner();
    answer();
    // Else the package would be in the next test's bag.
    await until(() => sandbox.state.scans.length);
    await pause(40);
    expect(scanner()).toBe(after);
  });

  test('that gets lost is found in the bag', async () => {
    app.dispatch(ScannerActions2.getRecyclingBag());
    await until(() => scanner().recyclingBagEtag);
    onTheWay['/scans/multi_pre'] = lose;
    const [found] = await scan(OAT_DRINK);
    expect(found).toMatchObject({ code: OAT_DRINK, rewards: { recycle: { points: 5 } } });
    sandbox.steer.disturb({ on: 'POST /scans/multi_pre', status: 500, times: 1 });
    await expect(scan(OAT_DRINK)).rejects.toBeDefined();
    await until(isIdle);
    expect(bag()).toEqual([OAT_DRINK]);
  });

  test('that gets lost is found in a bag that nobody has seen yet', async () => {
    await scan(OAT_DRINK);
    app.dispatch(UserActions.logout());
    sandbox.state.scans.forEach((one) => (one.createdAt = new Date(Date.now() - 60_000).toISOString()));
    signIn();
    onTheWay['/scans/multi_pre'] = lose;
    const [found] = await scan(OAT_DRINK);
    expect(found.id).toBe(scanner().recyclingBag[0]!.id);
    expect(bag()).toEqual([OAT_DRINK, OAT_DRINK]);
  });

  test('of the bag, from before a scan, doesn’t take the new package out again', async () => {
    onTheWay['/scans/pre'] = () => pause(60);
    app.dispatch(ScannerActions2.getRecyclingBag());
    await pause(20);
    await scan(OAT_DRINK);
    await until(isIdle);
    await pause(60);
    expect(bag()).toEqual([OAT_DRINK]);
  });
});

describe('a QR code of the app’s own', () => {
  const HOST = 'go.tobrin.example';
  const scanLink = (path: string) =>
    app.ask(ScannerActions2.scan, { type: 'barcodes', items: [{ code: `https://${HOST}/${path}`, code_type: 'qr' }] });
  const household = () => app.getState().household;

  beforeAll(() => void settings.linkHosts.push(HOST));
  afterEach(() => expect(bodiesOf('/scans/multi_pre')).toEqual([]));

  test('invites to a household', async () => {
    expect(await scanLink('group?code=NEIGHBOURS')).toBe('group');
    expect(household()).toMatchObject({
      isVisibleHouseholdInvitingPopup: true,
      householdInviteDetails: { data: { name: 'Neighbours' } },
    });
  });

  test('invites to a shopping list', async () => {
    expect(await scanLink('shoppingList?code=WEEKEND')).toBe('shoppingList');
  });

  test.each([
    ['has expired', 'group?code=EXPIRED', 'group', 'group_share_link_expired'],
    ['is unknown to the service', 'group?code=NOBODY', 'invalid', 'other'],
  ])('that %s says so', async (_what, path, answer, errorCode) => {
    expect(await scanLink(path)).toBe(answer);
    expect(household()).toMatchObject({ householdErrorCode: errorCode, householdInviteDetails: { error: true } });
  });

  test.each(['/apps/decodeDeepLink/', '/group/members/getByInviteLink/'])(
    'is worth another try when nobody can tell: %s',
    async (path) => {
      sandbox.steer.disturb({ on: `GET ${path}`, status: 500 });
      const failure = await scanLink('group?code=NEIGHBOURS').catch(readRefusal);
      expect(failure).toMatchObject({ isServiceDown: true, isFinal: false });
    },
  );
});

describe('a drop-off', () => {
  const station = (ignoreConditions: boolean, ...type_id: string[]) =>
    ({ ...STOCKHOLM, id: 'stockholm-1', type_id, ignoreConditions }) as DropOffRequest['stationToRecycle'];
  const everything = station(true);
  const metalOnly = station(false, 'metal');
  const location = { coords: { lat: STOCKHOLM.latitude, lng: STOCKHOLM.longitude } };

  const send = (request: DropOffRequest = {}) =>
    app.ask(ScannerActions2.confirmScan, { noCodeNeeded: true, location, stationToRecycle: everything, ...request });
  const dropOff = (request?: DropOffRequest) => {
    app.dispatch(HouseholdActions.setTargetPackagesListForRecycle(scanner().recyclingBag));
    return send(request);
  };
  const receipt = () => app.getState().station;
  const isOver = () => receipt().receiptLoadingState === 0;

  async function openStream() {
    app.dispatch(LevelsActions.getGamificationUpdateStream({ initTimeStamp: Date.now() }));
    await until(() => app.getState().levels.isStreamConnection);
  }

  /** A hundredth of these waits is enough; by default of that for the receipt, which takes steps of 100 ms. */
  const hurry = (...waits: number[]) =>
    changeTimeouts((ms) => ((waits.length ? waits : [100]).includes(ms) ? ms / 100 : ms));
  afterEach(() => {
    jest.restoreAllMocks();
    updateStreams(sandbox).until = Promise.resolve();
  });

  test('sends what the station takes, and the stream brings the receipt', async () => {
    await scan(OAT_DRINK, TOMATOES);
    const progress: unknown[] = [];
    app.subscribe(
      () => progress.at(-1) === receipt().receiptLoadingState || progress.push(receipt().receiptLoadingState),
    );

    const result = await dropOff({ stationToRecycle: metalOnly });
    expect(result).toMatchObject({
      supportedMaterialScans: [{ code: TOMATOES, station: { id: 'stockholm-1' } }],
      notSupportedMaterialScans: [{ code: OAT_DRINK }],
      receiptId: expect.any(String),
    });
    expect(bodiesOf('/scans/recycle')[0].scanIds).toEqual(result.supportedMaterialScans.map(({ id }) => id));
    expect(bag()).toEqual([OAT_DRINK]);
    await until(isOver);
    expect(progress.slice(0, 2)).toEqual([null, 20]);
    expect(progress.slice(-2)).toEqual([99, 0]);
    expect(app.getState().levels.recycleReceiptBagData).toHaveLength(1);
    expect(app.getState().balance.isNeedUpdate).toBe(true);
  });

  test.each([
    ['none comes', () => hurry()],
    ['the stream breaks', () => (onTheWay['/scans/recycle'] = sandbox.steer.dropStreams)],
  ])('goes on without a receipt, and with a new stream, when %s', async (_what, prepare) => {
    await openStream();
    await scan(OAT_DRINK);
    updateStreams(sandbox).until = new Promise(() => {});
    prepare();
    const open = jest.spyOn(updateStreams(sandbox), 'open');
    await dropOff();
    await until(isOver);
    await until(() => open.mock.calls.length);
    expect(app.getState().levels.recycleReceiptBagData).toBeNull();
    expect(scanner()).toMatchObject({ recyclingBag: [], confirmScanInProgress: false });
  });

  test('may follow another one whose receipt is still to come', async () => {
    await scan(OAT_DRINK);
    await dropOff();
    await scan(YOGHURT);
    hurry();
    const { supportedMaterialScans } = await dropOff();
    expect(supportedMaterialScans).toMatchObject([{ code: YOGHURT }]);
    await until(isOver);
    expect(bag()).toEqual([]);
    expect(
      sandbox.state.history.filter(
        ({ type, owner, date }) => type === 'scans' && owner === demoUser.id && Date.now() - Date.parse(date) < 5000,
      ),
    ).toHaveLength(2);
  });

  test('on its way is not ended by another one', async () => {
    await scan(OAT_DRINK);
    let second: Promise<unknown> | undefined;
    onTheWay['/scans/recycle'] = () => void (second = dropOff().catch((refusal) => readRefusal(refusal).isCancelled));
    expect(await dropOff()).toMatchObject({ supportedMaterialScans: [{ code: OAT_DRINK }] });
    expect(await second).toBe(true);
    await until(isOver);
    expect(bodiesOf('/scans/recycle')).toHaveLength(1);
    expect(scanner().confirmScanInProgress).toBe(false);
  });

  test('on its way at a logout ends with it', async () => {
    await scan(OAT_DRINK);
    onTheWay['/scans/recycle'] = () => void app.dispatch(UserActions.logout());
    await expect(dropOff()).rejects.toBeInstanceOf(Cancelled);
    await pause(20);
    expect(failures).toEqual([]);
  });

  test('that fails keeps the packages and can be tried again', async () => {
    await scan(OAT_DRINK);
    sandbox.steer.disturb({ on: 'POST /scans/recycle', times: 1, status: 500 });
    await expect(dropOff()).rejects.toMatchObject({ errors: { _error: 'server_not_available' } });
    await until(isOver);
    expect(receipt()).toMatchObject({ unControlAvailabilityTreasure: true, unControlAvailabilityChallenges: true });
    expect(bag()).toEqual([OAT_DRINK]);
    expect(await dropOff()).toMatchObject({ supportedMaterialScans: [{ code: OAT_DRINK }] });
  });

  test('of packages of which another phone has dropped off some goes through at the second press', async () => {
    await scan(OAT_DRINK, TOMATOES);
    sandbox.state.scans = sandbox.state.scans.filter(({ code }) => code !== OAT_DRINK);
    await expect(dropOff()).rejects.toMatchObject({ errors: { errorCode: 'scan_not_found' } });
    await until(() => bag().length === 1);
    expect(await send()).toMatchObject({ supportedMaterialScans: [{ code: TOMATOES }] });
  });

  test.each([
    ['with its id', () => {}, expect.any(String)],
    ['though nobody tells its id', () => sandbox.steer.disturb({ on: 'POST /scans/recycle', status: 400 }), {}],
  ])('whose answer gets lost has its receipt all the same, %s', async (_case, prepare, receiptId) => {
    await scan(OAT_DRINK);
    onTheWay['/scans/recycle'] = () => {
      prepare();
      lose();
    };
    expect(await dropOff()).toMatchObject({ supportedMaterialScans: [{ code: OAT_DRINK }], receiptId });
    sandbox.steer.endDisturbances();
    await until(isOver);
    expect(bag()).toEqual([]);
    expect(app.getState().levels.recycleReceiptBagData).toHaveLength(1);
  });

  const notices = () => app.getState().appNotification.notifications.map(({ message }) => message);

  test('whose answer got lost, with the bag out of reach, is told of once the service answers again', async () => {
    await scan(OAT_DRINK);
    sandbox.steer.disturb({ on: 'POST /scans/recycle', times: 1, drop: true, afterwards: true });
    sandbox.steer.disturb({ on: 'GET /scans/pre', status: 403 });
    await expect(dropOff()).rejects.toMatchObject({ errors: { errorCode: UNCONFIRMED } });
    sandbox.steer.endDisturbances();
    await pause(1600);
    expect(notices()).toEqual([]);
    await getBalance();
    await until(() => notices().length);
    expect([notices(), bag()]).toEqual([['Dropped off'], []]);
  });

  test('that the service is long at work on is told of at its end, and may be sent again meanwhile', async () => {
    const dropOffs = () => sandbox.state.history.filter(({ receipt_id }) => receipt_id).length;
    const before = dropOffs();
    const begin = async () => {
      const finish = sandbox.hold({ on: 'POST /scans/recycle', times: 1 });
      hurry(20_000, LONGEST_LOOK);
      await expect(dropOff()).rejects.toMatchObject({ errors: { errorCode: UNCONFIRMED } });
      jest.restoreAllMocks();
      return finish;
    };
    await scan(OAT_DRINK);
    (await begin())();
    recycle(sandbox, demoUser, [scanner().recyclingBag[0]!.id], 'stockholm-1');
    await until(() => notices().length);
    expect([notices(), bag()]).toEqual([['Dropped off'], []]);

    await scan(YOGHURT);
    const finish = await begin();
    expect(await dropOff()).toMatchObject({ receiptId: expect.any(String) });
    finish();
    await pause(100);
    expect([notices(), dropOffs()]).toEqual([['Dropped off'], before + 2]);
  });

  test('that never came about is not told of when the packages leave the bag later', async () => {
    await scan(OAT_DRINK);
    sandbox.steer.disturb({ on: 'POST /scans/recycle', times: 1, drop: true });
    changeTimeouts((ms) => (ms === LONGEST_WORK ? 1000 : ms));
    await expect(dropOff()).rejects.toMatchObject({ errors: { errorCode: null } });
    await pause(1300);
    expect(bag()).toEqual([OAT_DRINK]);
    sandbox.state.scans = [];
    app.dispatch(ScannerActions2.getRecyclingBag());
    await until(() => !bag().length);
    await pause(600); // the notice would wait for a receipt
    expect(app.getState().appNotification.notifications).toEqual([]);
  });

  test.each([
    ['offline', () => app.dispatch(AppActions.setIsOffline()), {}, 'Please check your internet connection'],
    ['without a station', () => {}, { stationToRecycle: undefined }, 'No drop-off location found.'],
    ['without a place', () => simulateLocation(2), { location: null }, 'Geolocation access'],
  ])('%s ends before it is sent', async (_what, prepare, request, text) => {
    await scan(OAT_DRINK);
    app.dispatch(ScannerActions2.setStoredLocation(null));
    prepare();
    await expect(dropOff(request)).rejects.toMatchObject({ errors: { _error: text } });
    await until(isOver);
    expect(bodiesOf('/scans/recycle')).toEqual([]);
    expect(isIdle()).toBe(true);
  });

  test('with a control scan asks for a package of the drop-off', async () => {
    await scan(OAT_DRINK);
    const code = (errors: object) => expect.objectContaining({ errors: expect.objectContaining(errors) });
    await expect(dropOff({ noCodeNeeded: false, code: TOMATOES })).rejects.toEqual(
      code({ _error: expect.objectContaining({ id: 'app.confirmScan.errors.CODE_NOT_EXISTS.title' }) }),
    );
  });
});

test('a package that another phone has dropped off leaves the bag', async () => {
  app.dispatch(ScannerActions2.getRecyclingBag());
  await until(() => scanner().recyclingBagEtag);
  await scan(OAT_DRINK);
  sandbox.state.scans = [];
  app.dispatch(ScannerActions2.getRecyclingBag());
  await until(isIdle);
  expect(bag()).toEqual([]);
});

test('a shared bag is fetched once when somebody else has dropped it off, and not for a scan', async () => {
  const { id } = neighbours;
  sandbox.state.households.find((one) => one.id === id)!.members.push(demoUser.id);
  app.dispatch(AppSettingsActions.setSelectedRecyclingBag({ ...privateRecyclingBag(), id }));
  await scan(YOGHURT);
  await until(() => app.getState().balance.xp);
  await pause(50);

  const fetches = () => bodiesOf('/scans/pre').length;
  const [before, { xp }] = [fetches(), app.getState().balance];
  await app.ask(ScannerActions2.scan, { ...barcodes(OAT_DRINK), groupId: id, isImageRecycling: true });
  await until(() => app.getState().balance.xp > xp);
  await pause(50);
  expect(fetches()).toBe(before);

  recycle(sandbox, friendUser, [scanner().recyclingBag[0]!.id], 'stockholm-1');
  await until(() => bag().length === 1);
  await pause(50);
  expect([bag(), fetches()]).toEqual([[YOGHURT], before + 1]);
});

test('a package taken out of the bag frees the day’s limit', async () => {
  await scan(OAT_DRINK, YOGHURT);
  app.dispatch(AppActions.setScansLimitReached(true));
  const [{ id: scanId, points }] = scanner().recyclingBag as unknown as [{ id: string; points: number }];
  await app.ask(ScannerActions2.deleteScan, { scanId, points });
  expect(bag()).toEqual([OAT_DRINK]);
  expect(app.getState().app.scansLimitReached).toBe(false);
});

test('a package taken out of the bag shows what else has left it, also when it fails', async () => {
  app.end();
  app = startApp(...refetchWatchers());
  app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  app.dispatch(ScannerActions2.getRecyclingBag());
  signIn();
  await scan(OAT_DRINK, YOGHURT, TOMATOES);
  const takeOut = (index: number) =>
    app.succeeds(ScannerActions2.deleteScan, { scanId: scanner().recyclingBag[index]!.id, points: 0 });
  const loseElsewhere = (gone: string) =>
    (sandbox.state.scans = sandbox.state.scans.filter(({ code }) => code !== gone));

  loseElsewhere(OAT_DRINK);
  expect(await takeOut(0)).toBe(true);
  await until(() => bag().length === 1);
  loseElsewhere(YOGHURT);
  sandbox.steer.disturb({ on: 'DELETE /scans/pre/:id', times: 1, status: 500 });
  expect(await takeOut(0)).toBe(false);
  await until(() => !bag().length);
});

test('the demo package passes the user’s bag by', async () => {
  expect(await app.ask(ScannerActions2.confirmDemoScan, {})).toMatchObject({ stationId: '654a309a654aca742edce8a0' });
  expect(bag()).toEqual([]);
  app.dispatch(AppActions.setIsOffline());
  await expect(app.ask(ScannerActions2.confirmDemoScan, {})).rejects.toMatchObject({
    errors: { _error: expect.any(String) },
  });
});

test('a drop-off of the demo whose answer gets lost is no second one', async () => {
  const dropOffs = () => sandbox.state.history.filter(({ receipt_id }) => receipt_id).length;
  const before = dropOffs();
  onTheWay['/scans/recycle'] = lose;
  await app.ask(ScannerActions2.confirmDemoScan, {});
  expect(dropOffs()).toBe(before + 1);
});

describe('a photo', () => {
  const send = (content: Buffer) => {
    jest.mocked(imageTools.edit).mockClear().mockResolvedValue({ path: 'resized', width: 640, height: 640 });
    jest.mocked(imageTools.toBase64).mockResolvedValue(content.toString('base64'));
    app.dispatch(ScannerActions2.setScanRequestStart(0));
    return app.ask(ScannerActions2.uploadImageGrpc, { image: 'photo', imageMode: 'stretch' });
  };
  const photoOf = async (text: string) =>
    send(await toBuffer({ bcid: 'ean13', text, padding: 9, backgroundcolor: 'ffffff' }));
  // The sandbox's code reader needs more encodings than Expo's own decoder has.
  beforeAll(() => void Object.assign(globalThis, { TextDecoder }));

  test('of a known package is scanned', async () => {
    const answer = await photoOf(OAT_DRINK);
    expect((answer as object[])[0]).toMatchObject({ code: OAT_DRINK });
    expect(jest.mocked(imageTools.edit).mock.calls).toMatchObject([
      ['photo', { resize: { width: 640, height: 640 }, resizeMode: 'stretch' }],
    ]);
    expect(scanner()).toMatchObject({
      predictionImageId: expect.any(String),
      predictionResult: [{ product: { value: OAT_DRINK } }],
    });
    expect(bag()).toEqual([OAT_DRINK]);
  });

  test('that is still looked at when a barcode is scanned is dropped, of which its user hears', async () => {
    const answer = sandbox.hold({ on: 'Predict' });
    const photo = photoOf(OAT_DRINK).catch((end: unknown) => end);
    await until(() => sent.some(({ path }) => path.endsWith('/Predict')));
    await scan(TOMATOES);
    expect(scanner().uploadImageGrpcInProgress).toBe(false);
    expect(await photo).toMatchObject({ name: 'Cancelled' });
    answer();
    await pause(50);
    expect(bag()).toEqual([TOMATOES]);
    const message = 'Your photo wasn’t sent. Please try again.';
    expect(app.getState().appNotification.notifications).toMatchObject([{ message }]);
  });

  test('of a package that isn’t in the catalogue says so', async () => {
    const refusal = { code: 'PRODUCT_MISSING_IN_BO', symbology: 'ml_recognition', status: 404 };
    await expect(photoOf(UNKNOWN)).rejects.toMatchObject(refusal);
  });

  test('without a package keeps its id for the user’s feedback', async () => {
    await expect(send(Buffer.from('nothing'))).rejects.toEqual({
      errorData: '',
      code: 5,
      symbology: 'ml_recognition',
      status: 5,
    });
    expect(sandbox.state.pictures.has(scanner().predictionImageId!)).toBe(true);
  });

  test('of different packages is not scanned', async () => {
    const results = ['carton', 'glass'].map((value) => ({ materialType: { value } }));
    const answer = { response: { results, status: 'pictures/1' }, headers: {} };
    jest.spyOn(grpcMLMixerClient, 'unaryCall').mockReturnValueOnce(Promise.resolve(answer) as never);
    await expect(send(Buffer.from(''))).rejects.toMatchObject({ errorData: 'MULTIPLE_ITEM_DETECTED' });
    expect(bodiesOf('/scans/multi_pre')).toEqual([]);
  });
});
