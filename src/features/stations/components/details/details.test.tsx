import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import type { ScanRecord } from '#/api/records/scan';
import type { Station } from '#/api/records/station';
import { AppActions } from '#/core/app/appSlice';
import { TokenActions } from '#/core/token/tokenSlice';
import { UserActions } from '#/core/user/userSlice';
import { openAlerts, simulateAlertPress } from '#/platform/alert/index.web';
import { recordedLinks } from '#/platform/linkOpener/index.web';
import { makeStore } from '#test/makeStore';
import { showSheet, untilAtRest } from '#test/sheetStage';
import { StationActions } from '../../stationSlice';
import { StationsActions } from '../../stationsSlice';
import { StationTypesActions } from '../../stationTypesSlice';
import { useOwnStations } from '../map/useOwnStations';
import { convertDistance } from './convertDistance';
import { footerButtons } from './footerButtons';
import { showDirections } from './showDirections';
import { VyStationDetails } from './VyStationDetails';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ isFocused: () => true }),
}));

test('distances are told in metres, and from a kilometre on with one decimal', () => {
  expect([0, 999, 1000, 1049, 1234].map(convertDistance)).toEqual(['0m', '999m', '1.0km', '1.0km', '1.2km']);
});

const useful = { locationGranted: true, isBagEmpty: false, isUseful: true, isRejected: false, isDeletable: false };
const useless = { ...useful, isUseful: false };
const empty = { ...useless, isBagEmpty: true };

test.each([
  ['at its reach', { ...useful, distance: 100 }, ['dropOff']],
  ['beside the user', { ...useful, distance: 99, scanDistance: 0 }, ['dropOff', 'report']],
  ['whose photo was rejected', { ...useful, distance: 99, isRejected: true }, ['report']],
  ['beyond its reach', { ...useful, distance: 51, scanDistance: 50 }, ['directions', 'report']],
  ['whose distance is awaited', useful, []],
  ['whose distance the phone can’t tell', { ...useful, distance: null }, ['directions']],
  ['without the permission', { ...useful, locationGranted: false }, ['directions']],
  ['that takes nothing of the bag', { ...useless, distance: 500 }, ['backToMap']],
  ['without a bag', { ...empty, distance: 500 }, ['directions']],
  ['of the user', { ...empty, distance: 5, isDeletable: true }, ['directions', 'delete']],
])('a station %s', (_where, situation, expected) => {
  const offered = Object.entries(footerButtons(situation)).filter(([, isOffered]) => isOffered);
  expect(offered.map(([button]) => button)).toEqual(expected);
});

test('directions begin where the user is, or leave that to the maps', async () => {
  const here = { latitude: 59.33, longitude: 18.06 };
  const there = { latitude: -1.5, longitude: 0 };
  await showDirections(here, there);
  await showDirections(undefined, there);
  const queries = recordedLinks.map(([, link]) => new URL(link as string).search);
  expect(queries).toEqual(['?api=1&origin=59.33%2C18.06&destination=-1.5%2C0', '?api=1&destination=-1.5%2C0']);
});

const station = {
  id: 'park',
  name: 'Park',
  owner: '7',
  latitude: 59.33,
  longitude: 18.06,
  type_id: ['glass'],
  statistics: { recyclers: 1500, recycledPackages: 0, co2: 0 },
} as Station;
const jar = { id: 'jar', material: { station_types_id: ['glass'] } } as ScanRecord;

/** Opens the station's sheet, with what it tells its owner in the order of the calls. */
async function open(place: Station) {
  const calls: unknown[][] = [];
  const tell =
    (name: string) =>
    (...args: unknown[]) =>
      void calls.push([name, ...args]);
  const store = makeStore();
  store.dispatch(UserActions.loginSuccess({ id: 7 }));
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  store.dispatch(TokenActions.setAuthTokenSuccess());
  const dispatched = jest.spyOn(store, 'dispatch');
  await showSheet(
    <VyStationDetails
      isVisible
      stationId={place.id}
      stations={[place]}
      recyclingBag={[jar]}
      isBagEmpty={false}
      locationGranted
      user={{ latitude: 59.33, longitude: 18.06 }}
      onClose={tell('close')}
      onDeleted={tell('deleted')}
      startRecycling={tell('recycle')}
    />,
    store,
  );
  return { dispatched, calls };
}

test('the owner of a public station gets on when its photo was rejected', async () => {
  const rejected = { ...station, isPublic: true, status: 'PENDING_CUSTOMER' };
  await open(rejected);
  expect(screen.getByText('Update Station')).toBeTruthy();
  await open({ ...rejected, owner: '8' });
  expect(screen.queryByText('Update Station')).toBeNull();
});

test('the sheet asks for the materials that a failed start has left out', async () => {
  const { dispatched } = await open(station);
  expect(dispatched).toHaveBeenCalledWith(expect.objectContaining({ type: StationTypesActions.getStationTypes.type }));
});

test('the drop-off begins when the sheet is gone', async () => {
  const place = { ...station, isPublic: true };
  const { calls } = await open(place);
  expect(screen.getByText('1.5K')).toBeTruthy();
  fireEvent.press(screen.getByText('Drop off scanned waste here'));
  expect(calls).toEqual([]);
  await untilAtRest();
  expect(calls).toEqual([
    ['close', undefined],
    ['recycle', place],
  ]);
});

test('a station that could not be deleted stays open, and closes when it is', async () => {
  const { calls, dispatched } = await open({ ...station, isPublic: false });
  const answer = async () => {
    fireEvent.press(screen.getByText('Delete recycling location'));
    fireEvent.press(screen.getByText('Delete recycling location'));
    await act(async () => simulateAlertPress('Yes'));
    return dispatched.mock.lastCall![0] as unknown as ReturnType<typeof StationActions.deleteStation>;
  };
  const refused = await answer();
  expect(refused).toMatchObject({ type: StationActions.deleteStation.type, data: { id: 'park' } });
  await act(async () => refused.reject!({} as never));
  expect(openAlerts.map(({ message }) => message)).toEqual(['Something went wrong. Please try again.']);
  simulateAlertPress('Yes');

  const done = await answer();
  await act(async () => done.resolve!({} as never));
  await untilAtRest();
  expect(calls).toEqual([['deleted', 'park'], ['close']]);
});

test('the map drops each of the user’s stations that is deleted, here or elsewhere, and no other', () => {
  const own = (...ids: string[]) =>
    StationsActions.getMyStationsSuccess({ data: ids.map((id) => ({ ...station, id, pointType: 'STATION' })) });
  const store = makeStore();
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  const drop = jest.fn();
  renderHook(() => useOwnStations(drop), { wrapper });
  const dropped = [own('park', 'yard', 'pier'), StationsActions.removeStation('park'), own('pier', 'new')].map(
    (action) => {
      act(() => void store.dispatch(action));
      return drop.mock.calls.splice(0);
    },
  );
  expect(dropped).toEqual([[], [['park']], [['yard']]]);
});
