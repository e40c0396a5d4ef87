import type { UnknownAction } from '@reduxjs/toolkit';
import type { ScanRecord } from '#/api/records/scan';
import type { Station } from '#/api/records/station';
import { accessToken } from '#/api/token/accessToken';
import { selectShowCheckNetworkPopup } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { DeviceActions } from '#/core/device/deviceSlice';
import { LOCAL_SERVER } from '#/core/config/settings';
import { FormActions } from '#/core/form/formSlice';
import { TokenActions } from '#/core/token/tokenSlice';
import { UserActions } from '#/core/user/userSlice';
import { Cancelled } from '#/core/workflow/Cancelled';
import { HouseholdActions } from '#/features/household/householdSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { LOCATION_ERRORS, simulateLocation } from '#/platform/location/index.web';
import { simulatePermission } from '#/platform/permissions/index.web';
import { issueToken } from '#sandbox/auth';
import { demoUser } from '#sandbox/seed/users';
import { changeTimeouts } from '#test/changeTimeouts';
import { makeStore, recordActions } from '#test/makeStore';
import { serveSandbox } from '#test/serveSandbox';
import { until } from '#test/until';
import { filterStationsByLocation } from './filterStationsByLocation';
import { stationsWatchers } from './nearestStationWorkflows';
import { selectCreateStationsInfo } from './stationSelectors';
import { StationActions } from './stationSlice';
import { StationsActions, type NearestStationResult } from './stationsSlice';
import { StationTypesActions } from './stationTypesSlice';
import { stationTypesWatchers } from './stationTypesWorkflows';
import { stationWatchers } from './stationWorkflows';

jest.mock('#/platform/imageTools', () => ({ imageTools: { toBase64: async () => 'AAAA' } }));
/** The best of three fixes takes its time. */
jest.mock('#/core/time/sleep', () => ({ sleep: async () => undefined }));

const HOME = { latitude: 59.33329, longitude: 18.06873 };
const PHOTO = 'data:image/jpeg;base64,/9j/4AAQ';

const sandbox = serveSandbox();
let app: ReturnType<typeof startApp>;

const { fetch } = globalThis;
const sent: string[] = [];
globalThis.fetch = (address, options) => {
  sent.push(`${options?.method ?? 'GET'} ${String(address).replace(`${LOCAL_SERVER}/api`, '')}`);
  return fetch(address, options);
};

const { actions, record, timesOf } = recordActions();
const startApp = () =>
  makeStore({
    watchers: [...stationWatchers(), ...stationTypesWatchers(), ...stationsWatchers()],
    middleware: record,
  });

const stations = () => app.getState().stations;
const station = () => app.getState().station;
const near = () => stations().stationsNear.map(({ id }) => id);

beforeEach(() => {
  simulatePermission('location', 'granted');
  simulateLocation(HOME);
  accessToken.value = issueToken(sandbox.state, demoUser);
  app = startApp();
  app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  app.dispatch(TokenActions.setAuthTokenSuccess());
  app.dispatch(AppInfoActions.setParams({ STATION_DISTANCE_FOR_SCAN: '300' }));
  sent.length = actions.length = 0;
});
afterEach(() => app.dispatch(UserActions.logout()));

describe('the search for the nearest station', () => {
  const inBag = (id: string, group_id?: string) =>
    ({ id, group_id, material: { _id: id, station_types_id: [id] } }) as unknown as ScanRecord;
  const fill = (...data: ScanRecord[]) =>
    app.dispatch(ScannerActions2.getRecyclingBagSuccess({ data, isChanged: true }));
  function carry(...types: string[]) {
    const packages = types.map((id) => inBag(id));
    fill(...packages);
    app.dispatch(HouseholdActions.setTargetPackagesListForRecycle(packages));
  }
  const search = () => app.ask(StationsActions.getNearestStation, null) as Promise<NearestStationResult>;

  test('finds one in reach that takes a package of the drop-off', async () => {
    carry('plastic');
    const home = await search();
    expect(home).toMatchObject({ foundStation: { id: 'home-of-the-demo-user', distance: 0 }, userCoordinates: HOME });
    expect(home.nearestStations[0]).toEqual({
      id: 'home-of-the-demo-user',
      owner: '1001',
      distance: 0,
      stationCoordinates: '59.33329,18.06873',
      isPublic: false,
    });

    carry('glass');
    const { foundStation, nearestStations } = await search();
    expect(foundStation).toMatchObject({ isPublic: true, type_id: expect.arrayContaining(['glass']) });
    expect(foundStation!.distance).toBe(
      Math.min(...nearestStations.filter(({ isPublic }) => isPublic).map(({ distance }) => distance!)),
    );

    carry();
    expect(await search()).toMatchObject({ foundStation: null, nearestStations });
  });

  test('goes with the bag: somebody else scans into it meanwhile, and others are left alone', async () => {
    const [mine, theirs, own] = [inBag('plastic', 'flat'), inBag('glass', 'flat'), inBag('metal')];
    app.dispatch(HouseholdActions.setTargetPackagesListForRecycle([mine!]));
    const answer = search();
    fill(theirs!, own!, mine!);
    await answer;
    const target = () => app.getState().household.targetPackagesListForRecycle;
    expect(target()).toEqual([theirs, mine]);
    fill(own!);
    expect(await search()).toMatchObject({ foundStation: null });
    expect(target()).toEqual([]);
  });

  test('goes on with the user’s own packages when their shared bag is gone meanwhile', async () => {
    const plastic = (group?: string) => inBag('plastic', group);
    app.dispatch(HouseholdActions.setTargetPackagesListForRecycle([plastic('flat')]));
    const answer = search();
    fill(plastic());
    await answer;
    expect(app.getState().household.targetPackagesListForRecycle).toEqual([plastic()]);
  });

  test('passes by a station that is closed, also the user’s own, if there is another', async () => {
    carry('plastic');
    sandbox.steer.reviewStation({ id: 'home-of-the-demo-user', isApproved: false });
    expect((await search()).foundStation).toMatchObject({ isPublic: true });
    carry('glass');
    const closest = (await search()).foundStation!;
    sandbox.steer.reviewStation({ id: closest.id, isApproved: false });
    const next = (await search()).foundStation!;
    expect(next.distance).toBeGreaterThan(closest.distance!);
    sandbox.state.stations = sandbox.state.stations.filter(({ _id }) => _id === closest.id);
    expect(await search()).toMatchObject({ foundStation: { id: closest.id } });
  });

  test('answers with what is known when something fails on the way', async () => {
    carry('plastic');
    await search();
    const known = near();
    sandbox.steer.disturb({ on: 'POST /station/radius', times: 1, status: 500 });
    expect(await search()).toMatchObject({ foundStation: { id: 'home-of-the-demo-user' } });
    simulatePermission('location', 'blocked');
    expect(await search()).toMatchObject({ foundStation: { id: 'home-of-the-demo-user' } });
    app.dispatch(AppActions.setIsOffline());
    expect(await search()).toMatchObject({ foundStation: { id: 'home-of-the-demo-user' } });
    expect(near()).toEqual(known);
    expect(stations().inProgress).toBe(false);
  });

  test('waits for a slow service where it knows no station yet, and not for long where it does', async () => {
    const restoreTimeouts = changeTimeouts((ms) => (ms === 10_000 ? 100 : ms));
    carry('plastic');
    const home = { foundStation: { id: 'home-of-the-demo-user' } };
    sandbox.steer.disturb({ on: 'POST /station/radius', times: 1, delay: 500 });
    expect(await search()).toMatchObject(home);
    const answer = sandbox.hold({ on: 'POST /station/radius', times: 1 });
    expect(await search()).toMatchObject(home);
    answer();
    restoreTimeouts();
  });

  test('begins where the map has just seen the user, if the phone can’t tell again', async () => {
    carry('plastic');
    simulateLocation(LOCATION_ERRORS.TIMEOUT);
    const seeUser = (accuracy: number) =>
      app.dispatch(DeviceActions.updateLocationSuccess({ coords: { ...HOME, accuracy }, timestamp: Date.now() }));
    seeUser(20);
    sandbox.steer.disturb({ on: 'POST /station/radius', times: 1, status: 500 });
    expect(await search()).toMatchObject({ outcome: 'noAnswer' });
    expect(await search()).toMatchObject({ foundStation: { id: 'home-of-the-demo-user' } });
    const restoreTimeouts = changeTimeouts((ms) => (ms === 5000 ? 50 : ms));
    simulateLocation({ ...HOME, latitude: HOME.latitude + 0.1, accuracy: 2000 }); // a cell tower's
    expect(await search()).toMatchObject({ foundStation: { id: 'home-of-the-demo-user' } });
    seeUser(2000);
    expect(await search()).toMatchObject({ outcome: 'roughPosition', foundStation: null });
    restoreTimeouts();
  });

  test.each([
    ['for longer than a minute', 61_000],
    ['after the phone’s clock was set back', -3_600_000],
  ])('does not trust the last position %s', async (_when, age) => {
    carry('plastic');
    await search();
    simulateLocation(LOCATION_ERRORS.POSITION_UNAVAILABLE);
    expect(await search()).toMatchObject({ outcome: 'found' });
    app.dispatch(DeviceActions.setLocation(HOME, Date.now() - age));
    expect(await search()).toMatchObject({ outcome: 'noPosition', foundStation: null, nearestStations: [] });
  });

  test('that finds none tells why', async () => {
    carry('nothing that is taken');
    simulateLocation(LOCATION_ERRORS.POSITION_UNAVAILABLE);
    expect(await search()).toMatchObject({ outcome: 'noPosition' });
    simulateLocation(HOME);
    expect(await search()).toMatchObject({ outcome: 'noneFound' });
    sandbox.steer.disturb({ on: 'POST /station/radius', times: 1, status: 500 });
    expect(await search()).toMatchObject({ outcome: 'noAnswer' });
    simulateLocation(LOCATION_ERRORS.POSITION_UNAVAILABLE);
    expect(await search()).toMatchObject({ outcome: 'noneFound' }); // where the user was a moment ago
  });

  test('tells the public stations that are at the place already, but for closed ones', async () => {
    const findTwins = () => app.ask(StationsActions.getNearestStationForCreateStation, null) as Promise<Station[]>;
    const [closest, ...others] = await findTwins();
    expect([closest!, ...others].every(({ isPublic, distance }) => isPublic && distance! < 300)).toBe(true);
    sandbox.steer.reviewStation({ id: closest!.id, isApproved: false });
    expect(await findTwins()).toEqual(others);

    app.dispatch(StationsActions.setStationsNear([], HOME));
    app.dispatch(AppActions.setIsOffline());
    await expect(findTwins()).rejects.toMatchObject({ errors: { _error: expect.stringMatching(/connection/) } });
  });
});

describe('the map’s stations', () => {
  const fetchArea = () =>
    app.ask(StationsActions.getStationsInArea, { lat: HOME.latitude, lng: HOME.longitude, radius: 1 });

  test('are those that its filter lets through', async () => {
    const all = await fetchArea();
    app.dispatch(StationsActions.setStationTypesIds(['glass']));
    expect((await fetchArea())!.length).toBeLessThan(all!.length);
    expect(stations().inProgress).toBe(false);
  });
});

test('a station’s reach is its own, or the market’s; it ends right before the limit', () => {
  const northOf = (metres: number, scanDistance?: number) =>
    ({ id: `${metres}`, latitude: metres / 111_190, longitude: 0, scanDistance }) as Station;
  const all = [northOf(800), northOf(600, 1000), northOf(450, 300), northOf(400, 0), northOf(100)];
  const position = { latitude: 0, longitude: 0 };
  const idsWithin = (reach: number, own?: boolean) =>
    filterStationsByLocation(all, position, reach, own).map(({ id }) => id);
  const [{ distance }] = filterStationsByLocation([northOf(400)], position, 500) as unknown as [{ distance: number }];
  expect(idsWithin(500, true)).toEqual(['100', '400', '600']);
  expect(idsWithin(500)).toEqual(['100', '400', '450']);
  expect(idsWithin(distance)).toEqual(['100']);
  expect(idsWithin(NaN, true)).toEqual(['600']);
});

describe('a station of the user’s own', () => {
  const form = {
    name: 'Our yard',
    type_id: ['glass'],
    public: false,
    coords: { lat: HOME.latitude, lng: HOME.longitude },
    mode: 'auto',
    registerStationInfo_id: 'private_bin',
  };
  const create = () => app.ask(StationActions.createStation, { img: { uri: PHOTO }, ...form });

  test('sends no second one while the first is on its way', async () => {
    const outcomes = await Promise.allSettled([create(), create()]);
    expect(outcomes).toMatchObject([{ status: 'fulfilled' }, { reason: expect.any(Cancelled) }]);
  });

  test('is registered with its photo, edited, photographed again and deleted', async () => {
    app.dispatch(FormActions.change('createStation', 'name', 'Our yard'));
    app.dispatch(FormActions.change('another form', 'name', 'Nobody'));
    expect(station().tempStation).toEqual({ name: 'Our yard' });
    const { _id: stationId, data } = await create();
    expect(data).toMatchObject({ name: 'Our yard', type_id: ['glass'], picture: { source: expect.any(String) } });
    expect(station().inProgress).toBe(false);

    await app.ask(StationActions.updateStation, { stationId, name: 'The yard' });
    expect(stations().stationsNear).toMatchObject([{ id: stationId, name: 'The yard' }]);
    await app.ask(StationActions.updateImageStation, { stationId, data: 'AAAA', fileName: 'yard.jpg' });
    expect(stations().stationsNear).toMatchObject([{ id: stationId, status: 'PENDING' }]);
    app.dispatch(StationsActions.getMyStations());
    await until(() => stations().myStations.some(({ id }) => id === stationId));
    await app.ask(StationActions.deleteStation, { id: stationId });
    expect(near()).toEqual([]);
    expect(station().inProgress).toBe(false);
  });

  test('is as the last of two quick changes has it', async () => {
    const _id = 'home-of-the-demo-user';
    sandbox.steer.disturb({ on: 'PATCH /station/:id', times: 1, delay: 200 });
    await Promise.all(
      ['First', 'Second'].map((name) => app.ask(StationActions.updateStation, { stationId: _id, name })),
    );
    expect(sandbox.state.stations.find((one) => one._id === _id)!.data.name).toBe('Second');
  });

  test('that the service refuses, or that has no photo, says so', async () => {
    sandbox.steer.disturb({ on: 'POST /station/v2/create', times: 1, status: 400, error: 'Too many stations' });
    await expect(create()).rejects.toThrow('Too many stations');
    expect(station()).toMatchObject({ error: 'Too many stations', inProgress: false });
    await expect(app.ask(StationActions.createStation, form)).rejects.toBeInstanceOf(Error);
    expect(station().error).toBe('Error while sending data');
  });

  test('gets no new photo while offline, and the form is told', async () => {
    app.dispatch(AppActions.setIsOffline());
    const photo = { stationId: 'home-of-the-demo-user', data: 'AAAA', fileName: 'home.jpg' };
    await expect(app.ask(StationActions.updateImageStation, photo)).rejects.toBeDefined();
    expect(selectShowCheckNetworkPopup()(app.getState())).toBe(true);
    expect(station().inProgress).toBe(false);
  });
});

test('kinds and types of stations are there when a station is registered', async () => {
  await app.ask(StationActions.getStationsInfo, undefined);
  expect(selectCreateStationsInfo()(app.getState())).toHaveLength(3);
  expect(station().inProgress).toBe(false);

  app.dispatch(StationTypesActions.getStationTypesData());
  app.dispatch(StationTypesActions.getStationTypesData());
  await until(() => app.getState().stationTypes.data.length);
  await app.ask(StationTypesActions.getStationTypes, undefined);
  expect(app.getState().stationTypes.data.map(({ id }) => id)).toEqual(['plastic', 'paper', 'metal', 'glass']);
  expect(sent.filter((request) => request === 'GET /stationtypes')).toHaveLength(2);

  const coords = { lat: HOME.latitude, lng: HOME.longitude };
  const site = { registerStationInfo_id: 'private_bin', coords };
  await app.ask(StationActions.getStationsStatus, site);
  expect(station().inProgress).toBe(false);
});

describe('a photo of bins', () => {
  const identify = () =>
    app.ask(StationActions.getAiBasedStationIdentification, { img: { uri: PHOTO }, stationTypeId: 'private_bin' });
  beforeEach(async () => {
    await app.ask(StationTypesActions.getStationTypes, undefined);
  });

  test('tells the materials that they take, by name, and changes nothing', async () => {
    expect(await identify()).toMatchObject({
      station_status: 'APPROVE',
      material_types: [{ id: 'glass' }, { id: 'metal' }, { id: 'paper' }, { id: 'plastic' }],
    });
    expect(station().aiBasedMaterialDetected).toBe(true);
    expect(timesOf(AppActions.refetch)).toBe(0);
  });

  test('counts as rejected when nobody answers', async () => {
    sandbox.steer.disturb({ on: 'POST /station_mlmixer/prediction', times: 1, status: 500 });
    expect(await identify()).toEqual({ station_status: 'REJECTED', material_types: [] });
    expect(station().aiBasedMaterialDetected).toBe(false);
  });
});

test.each([
  ['TREASURES', false, true],
  ['CHALLENGES', false, false],
  ['LEVELS', false, false],
] as const)('closing the overlay of %s lets the next one show', (kind, treasure, challenges) => {
  const actions: UnknownAction[] = [
    StationActions.resetAllUnControlAvailability(false),
    StationActions.setReceiptActionClose(kind),
  ];
  actions.forEach(app.dispatch);
  expect(station()).toMatchObject({
    unControlAvailabilityTreasure: treasure,
    unControlAvailabilityChallenges: challenges,
  });
});

test.each([
  ['stays for the same station', 'home', PHOTO],
  ['is no photo of another one', 'yard', undefined],
])('what was photographed for a report %s', (_what, next, uri) => {
  app.dispatch(StationActions.openReport('home'));
  app.dispatch(StationActions.saveReportStationImage({ uri: PHOTO }));
  app.dispatch(StationActions.openReport(next));
  expect(station().reportStationImage.uri).toBe(uri);
});
