import type { UnknownAction } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import { setStage } from '#/api/lostAnswers/stages';
import type { ScanRecord } from '#/api/records/scan';
import type { Station } from '#/api/records/station';
import { UNCONFIRMED } from '#/api/rest/handleError';
import { AppActions } from '#/core/app/appSlice';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import type { Reject, Resolve } from '#/core/store/fetchState';
import { DeviceActions } from '#/core/device/deviceSlice';
import { UserActions } from '#/core/user/userSlice';
import { Cancelled } from '#/core/workflow/Cancelled';
import { HouseholdActions } from '#/features/household/householdSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { makeStore } from '#test/makeStore';
import { inStore } from '#test/renderIn';
import { StationsActions } from '../stationsSlice';
import { useDropOff } from './useDropOff';

jest.mock('#/core/navigation/navigationService');
let mockRoute: string;
jest.mock('#/core/navigation/selectActiveRouteName', () => ({ selectActiveRouteName: () => () => mockRoute }));
beforeEach(() => void (mockRoute = 'Stations'));

const packageOf = (type: string) => ({ id: type, material: { _id: type, station_types_id: [type] } }) as ScanRecord;
const HERE = { latitude: 59, longitude: 18 };
const northOf = (metres: number) => ({ ...HERE, latitude: HERE.latitude + metres / 111_400 });
const station = (fields: Partial<Station> = {}) =>
  ({ ...HERE, id: 'park', name: 'Park', type_id: ['metal', 'glass'], status: 'APPROVED', ...fields }) as Station;
/** Lets the hook act on what it has been drawn with. */
const moment = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));
const NOWHERE = { latitude: null, longitude: null };

/** The workflows' place is taken by the test, which answers the last request of a type. */
function start(...types: string[]) {
  const requests: Record<string, { data: unknown; resolve: Resolve; reject: Reject }> = {};
  const record = () => (next: (action: unknown) => unknown) => (action: unknown) => {
    requests[(action as UnknownAction).type] = action as never;
    return next(action);
  };
  const store = makeStore({ middleware: record });
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  store.dispatch(UserActions.loginSuccess({ id: 7 }));
  const packages = types.map(packageOf);
  store.dispatch(ScannerActions2.getRecyclingBagSuccess({ data: packages, isChanged: true }));
  store.dispatch(HouseholdActions.setTargetPackagesListForRecycle(packages));
  const hook = renderHook(useDropOff, inStore(store));

  return {
    ...hook,
    store,
    road: () => hook.result.current,
    last: ({ type }: { type: string }) => requests[type]!,
    notices: () => store.getState().appNotification.notifications.map(({ message }) => message),
    refuse: (_error: string, doubt?: { errorCode: string; key: string }) =>
      act(async () => {
        store.dispatch(ScannerActions2.confirmScanFail());
        requests[ScannerActions2.confirmScan.type]!.reject({ errors: { _error, ...doubt } });
      }),
    async search(foundStation: Station | null, chosen?: Station, outcome = foundStation ? 'found' : 'noneFound') {
      act(() => void hook.result.current.search(chosen));
      await act(async () =>
        requests[StationsActions.getNearestStation.type]!.resolve({
          outcome,
          foundStation,
          nearestStations: [],
          userCoordinates: HERE,
        }),
      );
      return hook.result.current;
    },
  };
}

test.each([
  ['FOUND', {}, ['metal']],
  ['FOUND', { status: 'SUCCESS' }, ['metal']],
  ['STATION_PENDING', { status: 'PENDING' }, ['metal', 'glass']],
  ['PHOTO_REJECTED', { status: 'PENDING_CUSTOMER', owner: '7' }, ['metal']],
  ['STATION_CLOSED', { status: 'PENDING_CUSTOMER', owner: '8' }, ['metal']],
  ['STATION_CLOSED', { status: 'PENDING_CUSTOMER' }, ['metal', 'paper', 'plastic']],
  ['STATION_INFO', {}, ['metal', 'paper', 'plastic']],
  ['STATION_INFO_REJECT', {}, ['paper']],
])('%s: a station of %j for %j', async (state, fields, types) => {
  const { search, store } = start(...types);
  const { outcome, isOpen, isMapCovered } = await search(station(fields));
  const packages = types.filter((type) => type.startsWith('p')).length;
  expect({ outcome, isOpen, isMapCovered }).toMatchObject({
    outcome: { state, packages },
    isOpen: true,
    isMapCovered: true,
  });
  expect(store.getState().stations).toMatchObject({
    isNotActiveMarkers: true,
    isRecyclingModalVisible: state === 'FOUND',
  });
});

test('the station of a card is judged whatever the search finds, but only in its reach', async () => {
  const { search } = start('metal');
  expect((await search(null, station())).outcome).toMatchObject({ state: 'FOUND', station: { id: 'park' } });
  expect(await search(null)).toMatchObject({ outcome: { state: 'NOT_FOUND' }, isMapCovered: false });

  const near = station({ id: 'near' });
  const states = [
    await search(near, station(northOf(99))),
    await search(near, station(northOf(101))),
    await search(near, station({ ...northOf(101), scanDistance: 150 })),
  ].map(({ outcome }) => outcome!.state);
  expect(states).toEqual(['FOUND', 'NOT_FOUND', 'FOUND']);
});

test('the station of a card is refused, with the reason, to who is only roughly known to be there', async () => {
  const { search, notices } = start('metal');
  expect((await search(null, station(), 'roughPosition')).isOpen).toBe(false);
  expect(notices()).toEqual([expect.stringMatching(/allow the precise location/)]);
});

test.each([
  ['has walked on before the drop-off is searched for again', 20, true],
  ['is only found by a cell tower since drops off where they were', 2000, false],
])('who %s', async (_who, accuracy, isSearching) => {
  const { search, road, last, store } = start('metal');
  await search(station());
  store.dispatch(DeviceActions.setLocation({ ...northOf(580), accuracy }));
  act(() => void road().dropOff(station()));
  expect(Boolean(last(ScannerActions2.confirmScan))).toBe(!isSearching);
  expect(road().isSearching).toBe(isSearching);
});

test('a search that gives way to another leaves the map to it', async () => {
  const { road, last } = start('metal');
  act(() => void road().search());
  const { reject } = last(StationsActions.getNearestStation);
  act(() => void road().search());
  await act(async () => reject(new Cancelled()));
  expect(road()).toMatchObject({ isSearching: true, isMapCovered: true });
});

test('a search that fails, or that the service never answered, gives the map back and says so', async () => {
  const { road, last, store, notices } = start('metal');
  act(() => void road().search());
  expect(road()).toMatchObject({ isSearching: true, isMapCovered: true });
  await act(async () => last(StationsActions.getNearestStation).reject(new Error('broken')));
  expect(road()).toMatchObject({ isSearching: false, isOpen: false, isMapCovered: false });
  expect(notices()).toEqual(['Something went wrong. Please try again.']);

  act(() => void store.dispatch(AppActions.setIsOffline()));
  act(() => void road().search());
  await act(async () =>
    last(StationsActions.getNearestStation).resolve({ outcome: 'noAnswer', userCoordinates: HERE }),
  );
  expect(road().isOpen).toBe(false);
  expect(notices()[1]).toMatch(/^Looks like you're offline/);
  expect(store.getState().stations.isNotActiveMarkers).toBe(false);
});

test('a drop-off that fails can be tried again; one that succeeds leads to the receipt', async () => {
  const { search, road, last, store, refuse } = start('metal');
  await search(station());
  act(() => void road().dropOff(station()));
  expect(road().isSending).toBe(true);
  await refuse('Too far away');
  expect(road()).toMatchObject({ isOpen: true, isSending: false, error: 'Too far away' });

  act(() => void road().dropOff(station()));
  expect(road().error).toBeUndefined();
  expect(last(ScannerActions2.confirmScan).data).toEqual({
    noCodeNeeded: true,
    location: { coords: { lat: 59, lng: 18 } },
    stationToRecycle: station(),
  });
  const scans = [packageOf('metal')];
  await act(async () => last(ScannerActions2.confirmScan).resolve({ supportedMaterialScans: scans }));
  expect(navigateAnotherStackWithParams).toHaveBeenCalledWith('Scanner', 'ScannerReceipt', {
    station: station(),
    scans,
  });
  expect(road().isMapCovered).toBe(false);
  expect(store.getState().stations.isRecyclingModalVisible).toBe(false);
});

test('a new search says nothing of why the drop-off before it has failed', async () => {
  const { search, road, refuse } = start('metal');
  await search(station());
  act(() => void road().dropOff(station()));
  await refuse('Too far away');
  expect(await search(station())).toMatchObject({ isOpen: true, error: undefined });
});

test('a bag that somebody else has dropped off meanwhile ends the road', async () => {
  const { search, road, store, refuse, notices } = start('metal');
  await search(station());
  act(() => void road().dropOff(station()));
  await refuse('This package is not in your bag.');
  expect(road().isOpen).toBe(true);
  act(() => void store.dispatch(ScannerActions2.getRecyclingBagSuccess({ data: [], isChanged: true })));
  await moment();
  expect(road().isOpen).toBe(false);
  expect(notices()).toEqual(['These packages have already been dropped off.']);
});

test('that a drop-off may have gone through is said as long as nobody knows better', async () => {
  const { search, road, refuse, notices } = start('metal');
  await search(station());
  act(() => void road().dropOff(station()));
  setStage('a drop-off', 'doubted');
  await refuse('It may have gone through', { errorCode: UNCONFIRMED, key: 'a drop-off' });
  expect(road().error).toBe('It may have gone through');
  act(() => setStage('a drop-off', 'shown'));
  expect(road()).toMatchObject({ isOpen: true, error: undefined });
  expect(notices()).toEqual([]);
});

test.each([
  ['opens the receipt for who has waited', 'Stations', [['Scanner', 'ScannerReceipt', expect.anything()]]],
  ['moves nobody who has left the map', 'Dashboard', []],
])('a drop-off that the bag tells of late %s', async (_what, route, moves) => {
  const { search, road, store, refuse } = start('metal');
  await search(station());
  act(() => void road().dropOff(station()));
  await refuse('It may have gone through', { errorCode: UNCONFIRMED, key: 'a drop-off' });
  mockRoute = route;
  jest.mocked(navigateAnotherStackWithParams).mockClear();
  const supportedMaterialScans = [packageOf('metal')];
  const report = { station: station(), supportedMaterialScans, distance: 0, recycleStationExtraInfo: {} };
  const finalLocation = { coords: { lat: 59, lng: 18 } };
  act(() => void store.dispatch(ScannerActions2.setRecycleAnalyticsInfo({ ...report, finalLocation })));
  await moment();
  expect(road().isOpen).toBe(false);
  expect(jest.mocked(navigateAnotherStackWithParams).mock.calls).toEqual(moves);
});

test('where the user stands at bins that take nothing, that is said, and an empty bag leaves the map as it is', async () => {
  const atBins = (...types: string[]) => {
    const stage = start(...types);
    stage.store.dispatch(DeviceActions.setLocation(HERE));
    stage.store.dispatch(StationsActions.setStationsNear([station({ scanDistance: 100 })], HERE));
    return stage.search(null);
  };
  expect(await atBins('paper')).toMatchObject({ isOpen: true, outcome: { state: 'STATION_INFO_REJECT' } });
  expect(await atBins()).toMatchObject({ isOpen: false, isMapCovered: false });
  expect(await start().search(null, station())).toMatchObject({ isOpen: false, isMapCovered: false });
});

test('a station is judged by what the search has brought', async () => {
  const { search, store } = start('metal');
  store.dispatch(StationsActions.setStationsNear([station({ status: 'PENDING_CUSTOMER', owner: '8' })], HERE));
  expect(await search(null, station())).toMatchObject({ outcome: { state: 'STATION_CLOSED' } });
});

test('without a position the user is told so, and the search counts as one that finds nothing', async () => {
  const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent');
  const { road, last, notices } = start('metal');
  act(() => void road().search());
  await act(async () =>
    last(StationsActions.getNearestStation).resolve({ outcome: 'noPosition', userCoordinates: NOWHERE }),
  );
  expect(notices()).toEqual([expect.stringMatching(/^Can’t find you\. Try again outdoors/)]);
  expect(road().isMapCovered).toBe(false);
  expect(sendEvent.mock.calls).toEqual([
    [ANALYTICS_EVENTS.SCANS_SEARCH_STATION, expect.objectContaining({ state: 'station is not found' })],
  ]);
});

test('no second drop-off starts while one is on its way, and its end is told with the question closed', async () => {
  const { search, road, last, refuse, notices } = start('metal');
  await search(station());
  act(() => void road().dropOff(station()));
  const first = last(ScannerActions2.confirmScan);
  act(() => road().reset());

  await act(() => road().search());
  expect(road()).toMatchObject({ isOpen: true, isSending: true });
  await act(() => road().dropOff(station()));
  expect(last(ScannerActions2.confirmScan)).toBe(first);

  act(() => road().reset());
  await refuse('Too far away');
  expect(notices()).toEqual(['Too far away']);
});

test('whoever returns to the map during a drop-off sees that one is on its way', async () => {
  const { search, road, unmount, store } = start('metal');
  await search(station());
  act(() => void road().dropOff(station()));
  expect(road().isDroppingOff).toBe(false);
  unmount();
  const { result } = renderHook(useDropOff, inStore(store));
  expect(result.current.isDroppingOff).toBe(true);
});

test('whoever leaves during a search finds the markers active again', () => {
  const { road, store, unmount } = start('metal');
  act(() => void road().search());
  unmount();
  expect(store.getState().stations.isNotActiveMarkers).toBe(false);
});
