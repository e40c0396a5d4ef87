import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { Middleware } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useImperativeHandle } from 'react';
import { View } from 'react-native';
import { setStage } from '#/api/lostAnswers/stages';
import { offlineRefusal } from '#/api/rest/Refusal';
import { AppActions } from '#/core/app/appSlice';
import { privateRecyclingBag } from '#/core/appSettings/privateRecyclingBag';
import { dayjs } from '#/core/dates/dayjs';
import { DeviceActions } from '#/core/device/deviceSlice';
import { ProblemReportActions } from '#/features/problemReport/problemReportSlice';
import { simulateAppState } from '#/platform/appState/index.web';
import type { CameraProps, ScannedCode } from '#/platform/camera';
import { simulatePermission } from '#/platform/permissions/index.web';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { CameraPermissionsService } from '#/services/permissions/CameraPermissionsService';
import { SheetHost } from '#/ui/sheet/SheetHost';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { Window } from '#test/sheetStage';
import { stateAfter } from '#test/stateAfter';
import { normalizeScanData } from '../normalizeScanData';
import { ScannerActions2 } from '../scannerSlice';
import type { ScanAnswer } from '../scanRequest';
import { Scanner } from './Scanner';

jest.useFakeTimers();

function MockCamera({ ref, onCode, unneeded }: CameraProps) {
  useImperativeHandle(ref, () => ({ takePhoto: async () => ({ path: 'photo', width: 1, height: 1 }) }));
  return <View testID="camera" {...{ onCode, unneeded }} />;
}
jest.mock('#/platform/camera', () => ({ Camera: MockCamera }));

type ScanAction = ReturnType<typeof ScannerActions2.scan>;

const wait = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
/** How the camera reports a code, while it looks for any. */
const camera = (): Partial<CameraProps> => screen.getByTestId('camera', { includeHiddenElements: true }).props;
function see(value: string, type: ScannedCode['type'] = 'ean-13') {
  act(() => camera().onCode?.({ value, type }));
  // It waits for a barcode.
  if (type === 'qr') act(() => jest.advanceTimersByTime(300));
}
const isLooking = () => Boolean(screen.queryByRole('button', { name: 'Help' }));
const press = (name: string, role = 'button') =>
  act(async () => void fireEvent.press(screen.getByRole(role, { name })));

const blank = stateAfter();
type Given = { user?: object; appSettings?: object; app?: object; levels?: string[] };

const stateWith = ({ user, appSettings, app, levels = [] }: Given) => ({
  ...blank,
  app: { ...blank.app, ...app },
  user: { ...blank.user, ...user },
  appSettings: { ...blank.appSettings, ...appSettings },
  appInfo: {
    ...blank.appInfo,
    appInfo: { ...blank.appInfo.appInfo, accessLevels: Object.fromEntries(levels.map((id) => [id, {}])) },
  },
});

/** Shows the scanner, and answers the requests that it sends. */
async function start(given: Given = {}) {
  const requests: ScanAction[] = [];
  const reports: unknown[] = [];
  let bagFetches = 0;
  const record: Middleware = () => (next) => (action) => {
    const sent = action as ScanAction;
    if ([ScannerActions2.scan.type, ScannerActions2.uploadImageGrpc.type].includes(sent.type)) requests.push(sent);
    if ((sent.type as string) === ScannerActions2.refreshRecyclingBag.type) bagFetches++;
    if ((sent.type as string) === ProblemReportActions.sendProblemReport.type) reports.push(sent.data);
    return next(action);
  };
  const store = makeStore({ middleware: record, preloadedState: stateWith(given) as typeof blank });
  simulatePermission('camera', 'granted');
  store.dispatch(DeviceActions.setPermission('camera', 'granted'));
  await CameraPermissionsService.check();
  const { Navigator, Screen } = createStackNavigator();
  const navigation = createNavigationContainerRef<ParamListBase>();
  renderIn(
    store,
    <Window>
      <NavigationContainer ref={navigation}>
        <SheetHost>
          <Navigator>
            <Screen name="ScannerInit" component={Scanner} />
            <Screen name="Elsewhere" component={View} />
          </Navigator>
        </SheetHost>
      </NavigationContainer>
    </Window>,
  );
  await wait();
  return {
    store,
    navigation,
    requests,
    reports,
    /** How often the bag is asked for by that. */
    async bagFetchesAfter(happen: () => unknown) {
      bagFetches = 0;
      await happen();
      await wait(500);
      await wait(100);
      return bagFetches;
    },
    resolve: (index: number, answer?: ScanAnswer) => act(async () => requests[index]!.resolve!(answer)),
    reject: (index: number, error?: unknown) => act(async () => requests[index]!.reject!(error)),
  };
}

const packageCalled = (name: string): ScanAnswer => [normalizeScanData({ id: name, code: '1', name })];

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation()); // the sheet component misses its native scroll view

test('of the codes in view one is sent, without its blanks, and its package shown', async () => {
  const { requests, resolve } = await start();
  see(' 7310865004703 ');
  see('5000112637922');
  expect(requests.map(({ data }) => data)).toEqual([
    { items: [{ code: '7310865004703', code_type: 'ean-13' }], groupId: '', type: 'barcodes' },
  ]);
  await wait(500);
  expect(isLooking()).toBe(false);
  await resolve(0, packageCalled('Milk'));
  expect(screen.getByText('Milk')).toBeTruthy();
});

test('a code that can not be read is told by its type, and not sent', async () => {
  const { requests } = await start();
  see('', 'qr');
  expect(screen.getByText('Wrong barcode type')).toBeTruthy();
  expect(screen.getByText(/Looks like a qr code/)).toBeTruthy();
  expect(requests).toHaveLength(0);
});

/** Each view lasts two seconds; a name in place of digits is that of a QR code. */
async function show(views: string[]) {
  for (const view of views) {
    for (let halfSecond = 0; halfSecond < 4; halfSecond++) {
      for (const code of view.match(/\w+/g) ?? []) see(code, /\d/.test(code) ? 'ean-13' : 'qr');
      await wait(500);
    }
  }
}

test.each([
  ['a package that stays in view once, whatever its codes', ['1 link'], ['1 link', '1 link', '1 link'], ['1']],
  ['a package once, also when the user looks away while waiting', ['', '1'], ['1', '1', '1'], ['1']],
  ['the next package of the same kind, shown under the card of the first', ['1'], ['', '1', '1'], ['1', '1']],
  ['the package beside it next', ['1 2'], ['1 2', '1 2', '1 2'], ['1', '2']],
  ['a code that turns out to be on another package', ['1 link'], ['link', 'link', 'link'], ['1', 'link']],
])('the scanner takes %s', async (_case, whileWaiting, underTheCard, codes) => {
  const { requests, resolve } = await start();
  see('1');
  await show(whileWaiting);
  await resolve(0, packageCalled('Milk'));
  await show(underTheCard);
  expect(requests.map(({ data }) => data.items[0]!.code)).toEqual(codes);
});

test('a package that had left the view is not held back after a pause of the camera', async () => {
  const { requests, resolve } = await start();
  see('1');
  await resolve(0, undefined);
  await wait(2000);
  await act(async () => simulateAppState('background'));
  await act(async () => simulateAppState('active'));
  await wait(200);
  see('1');
  expect(requests).toHaveLength(2);
});

test('the scanner is never left busy: an answer without anything to tell leads back to scanning', async () => {
  const { resolve, reject } = await start();
  see('1');
  await resolve(0);
  expect(isLooking()).toBe(true);
  await wait(600);
  see('2');
  await reject(1);
  expect(isLooking()).toBe(true);
});

test('an answer that was overtaken by a newer scan stays silent', async () => {
  const { resolve } = await start();
  see('1');
  await act(async () => simulateAppState('background'));
  expect(screen.queryByTestId('camera')).toBeNull();
  await act(async () => simulateAppState('active'));
  await wait(200);
  await wait(600);
  see('2');
  await resolve(0, packageCalled('Milk'));
  expect(screen.queryByText('Milk')).toBeNull();
  await resolve(1, packageCalled('Juice'));
  expect(screen.getByText('Juice')).toBeTruthy();
});

test('who has waited long for an answer may scan on, and still sees it when it comes', async () => {
  const { requests, resolve } = await start();
  see('1');
  await wait(11_900);
  expect(screen.queryByText(/longer than usual/)).toBeNull();
  await wait(100);
  await press('Continue scanning');
  expect(isLooking()).toBe(true);
  await resolve(0, packageCalled('Milk'));
  expect(screen.getByText('Milk')).toBeTruthy();
  expect(requests).toHaveLength(1);
});

test('a challenge that a code offers waits for an answer, also while the app is in the background', async () => {
  const { store, resolve } = await start();
  see('1');
  await resolve(0, 'trigger');
  act(() => void store.dispatch(ScannerActions2.setIsTriggerChallengeModalVisible(true)));
  await act(async () => simulateAppState('background'));
  await act(async () => simulateAppState('active'));
  await wait(200);
  await press('Close');
  await wait(600);
  see('2');
  await resolve(1, packageCalled('Milk'));
  expect(screen.getByText('Milk')).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
});

const OOPS = 'Oops, something went wrong';
const refusal = (errorExtra: object, errorCode = 'refused') => ({
  errors: { _error: 'No', errorCode, errorExtra: { text: 'Because.', ...errorExtra }, isFinal: true },
});
const unconfirmed = { errors: { _error: 'It may have gone through.', errorCode: 'unconfirmed' } };
const scanData = { id: '1', name: 'Milk' };

test.each([
  ['a text', 'broken', [OOPS]],
  ['an empty form error', { errors: { _error: '' } }, [OOPS]],
  ['a code in place of a text', { errors: { _error: 'down', errorCode: 'down' } }, [OOPS]],
  ['a refusal', refusal({}), ['No', 'Because.', 'Close']],
  ['a refused product', refusal({ scanData }), ['Milk', 'No', 'Because.']],
  ['a product with a code of its own', refusal({ scanData, type: 'scan_code_has_uniq_qr_v2' }), ['No', 'Got it']],
  ['different products', refusal({}, 'multi_scan_not_the_same_product'), ['No', 'Read more']],
])('a scan that fails with %s tells why', async (_kind, error, texts) => {
  const { reject } = await start();
  see('1');
  await reject(0, error);
  for (const text of texts) expect(screen.getByText(text)).toBeTruthy();
});

test('a refusal that was overtaken by a newer scan is told by a notice', async () => {
  const { store, requests, reject } = await start();
  see('1');
  await wait(12_000);
  await press('Continue scanning');
  see('2');
  expect(requests).toHaveLength(2);
  await reject(0, refusal({}));
  expect(store.getState().appNotification.notifications).toMatchObject([{ message: 'No' }]);
  expect(screen.queryByText('Because.')).toBeNull();
});

test.each([
  ['the service has refused it', refusal({}), 1],
  ['the service has refused its shared bag', refusal({}, 'group_not_owned'), 2],
  ['it may have come into the bag', unconfirmed, 1],
  ['the connection was lost', { errors: { _error: '' } }, 2],
  ['the phone was offline', offlineRefusal().answer, 2],
  ['the service was down', { errors: { _error: 'server_not_available', errorCode: 'server_not_available' } }, 2],
])('a package that stays in view after %s', async (_kind, error, sent) => {
  const { requests, reject } = await start();
  see('1');
  await reject(0, error);
  await wait(600);
  if (!isLooking()) {
    see('1');
    await press('Close');
  }
  await wait(500);
  await wait(100);
  expect(isLooking()).toBe(true);
  see('1');
  expect(requests).toHaveLength(sent);
});

test.each([
  ['asks for the QR code', '1', refusal({ type: 'scan_code_has_uniq_qr' }), ['1', 'link']],
  ['refuses the package', '1', refusal({}), ['1']],
  ['can do nothing with the QR code', 'link', refusal({}), ['link', '1']],
])('of a package that shows two codes, when the service %s', async (_case, first, error, codes) => {
  const { requests, reject } = await start();
  const seeBoth = () => ['1', 'link'].forEach((code) => see(code, code === 'link' ? 'qr' : 'ean-13'));
  see(first, first === 'link' ? 'qr' : 'ean-13');
  await reject(0, error);
  await wait(600);
  seeBoth();
  await press(screen.queryByText('Got it') ? 'Got it' : 'Close');
  await wait(500);
  await wait(100);
  expect(isLooking()).toBe(true);
  seeBoth();
  expect(requests.map(({ data }) => data.items[0]!.code)).toEqual(codes);
});

const BARCODE: ScannedCode = { value: '1', type: 'ean-13' };
const QR: ScannedCode = { value: 'link', type: 'qr' };
const wantsQr = refusal({ type: 'scan_code_has_uniq_qr' });

test.each([
  ['a refused QR code the barcode', 'it has been read and is gone', QR, refusal({}), BARCODE, true, 2000],
  ['a refused QR code the barcode', 'the user has had time to find it', QR, refusal({}), BARCODE, false, 12_000],
  ['a barcode its package’s QR code', 'the user has had time to find it', BARCODE, wantsQr, QR, false, 12_000],
])('after %s is looked for alone until %s', async (_after, _until, first, error, next, isFound, time) => {
  const { reject, resolve } = await start();
  const areSought = () => [first, next].map(({ type }) => !camera().unneeded!.includes(type));
  see(first.value, first.type);
  await reject(0, error);
  await wait(600);
  await press(screen.queryByText('Got it') ? 'Got it' : 'Close');
  await wait(500);
  await wait(100);
  if (isFound) {
    see(next.value, next.type);
    await resolve(1);
  }
  expect(areSought()).toEqual([false, true]);
  await wait(time);
  expect(areSought()).toEqual([true, true]);
});

test('the route tells whether the market is the global one', async () => {
  const { navigation } = await start({ app: { authHeaderSet: true }, levels: ['IS_GLOBAL_MARKET'] });
  expect(navigation.getCurrentRoute()?.params).toEqual({ isGlobalMarket: true });
});

/** Shows the card of a package. */
async function scan(fields: object, given?: Given) {
  const scanner = await start(given);
  see('1');
  await scanner.resolve(0, [normalizeScanData({ id: 'p', code: '1', name: 'Milk', ...fields })]);
  await wait();
  return scanner;
}

test('an answer without any field is reported', async () => {
  const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent');
  const { resolve } = await start();
  see('1');
  await resolve(0, [{} as never]);
  expect(sendEvent).toHaveBeenCalledWith(ANALYTICS_EVENTS.ERROR, expect.objectContaining({ type: 'scan_no_data' }));
});

describe('the survey', () => {
  const monthsAgo = (months: number) => dayjs().subtract(months, 'month').toISOString();
  const recycled = (amountTimes: number) => ({ recycleHistory: [{ amountTimes }] });
  const due = { ...recycled(3), scanCounter: 100, created: monthsAgo(5) };
  const levels = ['SHOW_PACKAGE_SURVEY'];

  test.each([
    ['is due at every 50th scan of a new user who has recycled three times', {}, { user: due, levels }, true],
    ['waits for the next 50th scan', {}, { user: { ...due, scanCounter: 101 }, levels }, false],
    ['spares beginners', {}, { user: { ...due, ...recycled(2) }, levels }, false],
    ['spares users of more than half a year', {}, { user: { ...due, created: monthsAgo(7) }, levels }, false],
    ['gives way to questions about the package', { allowToChange: true }, { user: due, levels }, false],
    ['needs its access level', {}, { user: due }, false],
  ])('%s', async (_case, fields, given, isShown) => {
    await scan(fields, given);
    expect(Boolean(screen.queryByText('User survey'))).toBe(isShown);
  });

  test.each([
    ['Yes', 'ean-13', { survey_feedback: true, survey_value: 'YES', survey_origin: 'barcode' }],
    ['No', 'ml_recognition', { survey_feedback: false, survey_value: 'NO', survey_origin: 'barcodeless' }],
  ])('sends "%s" for a package scanned by %s', async (answer, code_type, said) => {
    const { reports } = await scan({ code_type }, { user: due, levels });
    await press(answer);
    const collectedData = {
      survey_question_id: 'google_okr_recycle',
      survey_code: '1',
      survey_package_id: 'p',
      ...said,
    };
    expect(reports).toMatchObject([{ problem: 'problem_package_survey', collectedData }]);
  });

  test.each([
    ['an answer lets', 'Yes', false],
    ['a touch below it stops', 'Milk', true],
  ])('%s the countdown of its card', async (_touch, touched, isHeld) => {
    await scan({}, { user: due, levels });
    fireEvent(screen.getByText(touched), 'startShouldSetResponderCapture');
    await wait(20_000);
    await wait(600);
    expect(Boolean(screen.queryByText('Milk'))).toBe(isHeld);
  });
});

const FIRST_TIMES = { firstScan: true, firstConnectedBrandScan: true, firstTimeReachLimits: true };

test.each([
  ['a package', {}, { firstScan: false }],
  ['a connected brand', { companyConnected: true }, { firstScan: false, firstConnectedBrandScan: false }],
  [
    'the limit',
    { companyConnected: true, overLimit: true, overLimitError: { title: 'Enough' } },
    { firstTimeReachLimits: false },
  ],
  ['a limit that is not explained', { overLimit: true }, {}],
])('once the card of %s is gone, that is no news any more', async (_kind, fields, seen) => {
  const { store } = await scan(fields, { appSettings: FIRST_TIMES });
  expect(store.getState().appSettings).toMatchObject(FIRST_TIMES);
  await act(async () => simulateAppState('background'));
  await act(async () => simulateAppState('active'));
  expect(store.getState().appSettings).toMatchObject({ ...FIRST_TIMES, ...seen });
});

test.each([
  ['shows nothing', { code: 5, errorData: '' }, 'We couldn’t identify this item'],
  ['shows a product that the service lacks', { code: 'PRODUCT_MISSING_IN_BO' }, 'We couldn’t identify this item'],
  ['shows several things', { code: 0, errorData: 'MULTIPLE_ITEM_DETECTED' }, 'Multiple items detected'],
  ['gets no answer', { code: 14 }, 'Server unavailable'],
  ['shows a package that the service refuses', refusal({ scanData }), 'Because.'],
  ['shows a package that may be in the bag', unconfirmed, 'It may have gone through.'],
])('a photo that %s has its own popup', async (_kind, failure, title) => {
  const { reject } = await start();
  await press('Camera', 'radio');
  await wait(600);
  await press('Take a photo');
  await reject(0, failure);
  expect(screen.getByText(title)).toBeTruthy();
});

test.each([
  ['a code', () => see('1')],
  ['a photo', () => press('Take a photo')],
])('what is said of %s goes once the app knows better', async (kind, scan) => {
  const { store, reject } = await start();
  if (kind === 'a photo') await press('Camera', 'radio');
  await wait(600);
  const isClosedBy = async (news: () => unknown) => {
    await wait(600);
    expect(isLooking()).toBe(false);
    act(() => void news());
    for (const time of [0, 500, 500]) await wait(time);
    return isLooking();
  };
  setStage('key', 'doubted');
  await scan();
  await reject(0, { errors: { ...unconfirmed.errors, key: 'key' } });
  expect(await isClosedBy(() => setStage('key', 'shown'))).toBe(true);

  await wait(2000);
  act(() => void store.dispatch(AppActions.setIsOffline()));
  await scan();
  await reject(1, offlineRefusal().answer);
  expect(await isClosedBy(() => store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' })))).toBe(true);
});

test('who may have scanned a package is not told to try again', async () => {
  const { reject } = await start();
  see('1');
  await reject(0, unconfirmed);
  expect(screen.getByText('It may have gone through.')).toBeTruthy();
  expect(screen.queryByText(/try again|NOT_FOUND/)).toBeNull();
});

test('a bag that got lost together with a scan is asked for again when the popup closes', async () => {
  const { store, reject, bagFetchesAfter } = await start({ app: { authHeaderSet: true } });
  act(() => void store.dispatch(ScannerActions2.getRecyclingBagSuccess({ data: [] })));
  see('1');
  act(() => void store.dispatch(ScannerActions2.getRecyclingBagError('lost')));
  expect(await bagFetchesAfter(() => reject(0, refusal({})))).toBe(0);
  expect(await bagFetchesAfter(() => press('Close'))).toBe(1);
});

test.each([
  ['a shared bag', 'home'],
  ['the user’s own bag', ''],
])('a return to the scanner asks for %s again', async (_which, id) => {
  const appSettings = { selectedRecyclingBag: { ...privateRecyclingBag(), id } };
  const { store, navigation, bagFetchesAfter } = await start({ app: { authHeaderSet: true }, appSettings });
  act(() => void store.dispatch(ScannerActions2.getRecyclingBagSuccess({ data: [] })));
  expect(await bagFetchesAfter(() => act(() => navigation.navigate('Elsewhere')))).toBe(0);
  expect(await bagFetchesAfter(() => act(() => navigation.goBack()))).toBe(1);
});
