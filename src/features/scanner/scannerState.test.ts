import { combineReducers, type UnknownAction } from '@reduxjs/toolkit';
import { runSaga, type Saga } from 'redux-saga';
import type { ScanRecord } from '#/api/records/scan';
import type { Station } from '#/api/records/station';
import { createAppStore } from '#/app/createAppStore';
import { reducers, type RootState } from '#/app/reducers';
import { UserActions } from '#/core/user/userSlice';
import { HouseholdActions } from '#/features/household/householdSlice';
import { StationsActions } from '#/features/stations/stationsSlice';
import { simulateLocation } from '#/platform/location/index.web';
import { getLocation } from './getLocation';
import { normalizeScanData } from './normalizeScanData';
import { checkCodeExistence, checkCodeMaterial } from './packageChecks';
import { selectRecyclingBagItemsAmount, selectRecyclingBagPendingItemsForLottery } from './scannerSelectors';
import { ScannerActions2 } from './scannerSlice';

const reduce = combineReducers(reducers);
const after = (...actions: UnknownAction[]): RootState => actions.reduce(reduce, reduce(undefined, { type: 'start' }));

const item = (id: string, more: object = {}) => ({ id, code: id, overLimit: false, ...more }) as ScanRecord;
const bagOf = ({ scanner2 }: RootState) => scanner2.recyclingBag.map(({ id }) => id);

describe('the bag', () => {
  const scanned = after(ScannerActions2.scanSuccess([item('A'), item('B', { overLimit: true }), item('C')]));

  test('has the newest package in front, and each once', () => {
    expect(bagOf(scanned)).toEqual(['C', 'B', 'A']);
    expect(bagOf(reduce(scanned, ScannerActions2.scanSuccess([item('A')])))).toEqual(['A', 'C', 'B']);
    expect(bagOf(reduce(scanned, ScannerActions2.scanSuccess()))).toEqual(['C', 'B', 'A']);
    expect(selectRecyclingBagItemsAmount()(scanned)).toBe(3);
    expect(selectRecyclingBagPendingItemsForLottery()(scanned).map(({ id }) => id)).toEqual(['C', 'A']);
  });

  test('keeps what a drop-off had nothing to do with', () => {
    const result = { supportedMaterialScans: [item('B')], notSupportedMaterialScans: [item('C')], receiptId: 'R' };
    const state = reduce(scanned, ScannerActions2.confirmScanSuccess(result));
    expect(bagOf(state)).toEqual(['C', 'A']);
    expect(state.scanner2.recycleReceiptId).toBe('R');
  });

  test('stays as it is when the service has no news', () => {
    const fetched = { data: [item('D')], etag: 'new', isChanged: true };
    const state = reduce(scanned, ScannerActions2.getRecyclingBagSuccess(fetched));
    const same = reduce(state, ScannerActions2.getRecyclingBagSuccess({ data: [], etag: null, isChanged: false }));
    expect(same.scanner2).toMatchObject({ recyclingBag: [{ id: 'D' }], recyclingBagEtag: 'new' });
  });
});

test('a restart keeps what the user has chosen, but no request and no bag', () => {
  const { store, persistor } = createAppStore();
  const storedLocation = { coords: { lat: 59.3, lng: 18.1 } };
  store.dispatch(ScannerActions2.setScanSound(true));
  store.dispatch(ScannerActions2.setStoredLocation(storedLocation));
  store.dispatch(ScannerActions2.deleteScanFail('No'));
  store.dispatch(ScannerActions2.getRecyclingBagSuccess({ data: [item('A')], etag: 'tag', isChanged: true }));
  persistor.flush();

  expect(createAppStore().store.getState().scanner2).toMatchObject({
    scanSound: true,
    storedLocation,
    recyclingBag: [],
    recyclingBagEtag: null,
  });
  const saved = Object.keys(JSON.parse(localStorage.getItem('app/persist:scanner2')!));
  expect(saved).toContain('isDemoScanFinished');
  expect(saved.filter((field) => /InProgress|Error|recyclingBag/.test(field))).toEqual([]);
});

/** Runs a workflow's step on a state of its own, and gives its result with the actions it has sent. */
async function run<Result>(state: RootState, step: Saga, ...args: unknown[]) {
  const sent: UnknownAction[] = [];
  const io = { getState: () => state, dispatch: (action: UnknownAction) => void sent.push(action) };
  return { sent, result: (await runSaga(io, step, ...args).toPromise()) as Result };
}

describe('a control scan', () => {
  const packages = [item('21234567', { material: { _id: 'glass', station_types_id: ['c'] } }), item('7', {})];
  const chosen = HouseholdActions.setTargetPackagesListForRecycle(packages);
  const stateAt = (station: object) =>
    after(chosen, StationsActions.setStationsNear([station as Station], { latitude: 1, longitude: 1 }));

  test.each([
    ['21234567', true],
    ['2123456700199', true],
    ['3123456700199', false],
    ['212345670019', false],
  ])('of %s finds the package: %s', async (code, isFound) => {
    expect((await run(after(chosen), checkCodeExistence, code)).result).toBe(isFound);
  });

  test.each([
    [{ type_id: ['a', 'b'] }, '21234567', false],
    [{ type_id: ['b', 'c'] }, '21234567', true],
    [{ type_id: ['b', 'c'] }, '7', false],
    [{ type_id: [], ignoreConditions: true }, '7', true],
  ])('at a station with %j and the package %s: %s', async (station, code, isTaken) => {
    expect((await run(stateAt(station), checkCodeMaterial, code)).result).toBe(isTaken);
  });
});

describe('the place of a scan', () => {
  const stored = { coords: { lat: 59.3, lng: 18.1 } };
  const storedFor = (minutes: number) =>
    after(
      ScannerActions2.setStoredLocation(stored),
      ScannerActions2.setLocationUpdateTime(Date.now() - minutes * 60000),
    );

  test('is good for five minutes', async () => {
    simulateLocation({ latitude: 60, longitude: 19 });
    expect((await run(storedFor(4.9), getLocation)).result).toEqual(stored);
    const { result, sent } = await run(storedFor(5.1), getLocation);
    expect(result).toEqual({ coords: { lat: 60, lng: 19 } });
    expect(sent).toContainEqual(ScannerActions2.setStoredLocation(result as typeof stored));
  });

  test.each([[{ latitude: 0, longitude: 19 }], [2]])('is unknown with %j', async (place) => {
    simulateLocation(place);
    expect(await run(after(), getLocation)).toEqual({ result: null, sent: [] });
  });
});

test('a record tells the sums of its rewards, whatever the service leaves out', () => {
  const reward = (points: number, connected_points: number, cash: number, xp: number) => ({
    data: { points, connected_points, cash, xp },
  });
  const value = { cash: 0, points: 0, xp: 0, co2: 12.6, scan_reward: [reward(10, 5, 1, 3), reward(2, 0, 0, 1)] };
  expect(normalizeScanData({ id: '1', name: '', value })).toMatchObject({
    name: '',
    value: { co2: 13 },
    rewards: { scan: { points: 17, cash: 1, xp: 4 }, recycle: undefined },
    location: { type: 'Point', coordinates: [0, 0] },
    overLimit: false,
  });
  const location = { type: 'Point', coordinates: [10.5, 50.25] };
  expect(normalizeScanData({ location })).toMatchObject({ location, value: {}, name: 'Package' });
});

test('logging out leaves nothing behind', () => {
  const used = after(ScannerActions2.scanSuccess([item('A')]), ScannerActions2.setScanRequestStart(5));
  expect(reduce(used, UserActions.logout()).scanner2).toEqual(after().scanner2);
});
