import type { Station } from '#/api/records/station';
import type { Area } from '../../stationsSlice';
import { isCluster } from './clusterStations';
import { createStationFinder, type FoundStations } from './createStationFinder';
import { regionAround } from './regions';

const STOCKHOLM = { latitude: 59.33, longitude: 18.06 };
const METRE = 1 / 111_320;

const north = (metres: number) => regionAround({ ...STOCKHOLM, latitude: STOCKHOLM.latitude + metres * METRE });
const stationAt = (metres: number) => {
  const { latitude, longitude } = north(metres);
  const geometry = { type: 'Point', coordinates: [longitude, latitude] };
  return { id: `${metres}`, type: 'Feature', geometry, properties: { cluster: false } } as Station;
};

const stations = [0, 5, 300, 2000].map(stationAt);
const fetchStations = jest.fn<Promise<Station[] | undefined>, [Area]>();
const isOnline = jest.fn<boolean, []>();
let shown: (string | number | undefined)[];
let latest: FoundStations;

const start = () =>
  createStationFinder({
    fetchStations,
    isOnline,
    leastReach: 1000,
    onFound(found) {
      latest = found;
      shown = found.markers.map((marker) => (isCluster(marker) ? marker.properties.point_count : marker.id));
    },
  });
const rest = () => jest.advanceTimersByTimeAsync(600);
const fetchedAt = () =>
  fetchStations.mock.calls.splice(0).map(([{ lat }]) => Math.round((lat - STOCKHOLM.latitude) / METRE));

beforeEach(() => {
  jest.useFakeTimers();
  isOnline.mockReturnValue(true);
  fetchStations.mockReset().mockResolvedValue(stations);
});
afterEach(() => jest.useRealTimers());

test('fetches when the map leaves the area of the last stations, and clusters at every move', async () => {
  const finder = start();
  await finder.goTo(north(0));
  expect(fetchStations).toHaveBeenCalledWith({ lat: 59.33, lng: 18.06, radius: 1 });
  expect(shown).toEqual([2, '300']);
  expect(latest.clusters.splitZoom(latest.markers.find(isCluster)!)).toBeGreaterThan(15);
  fetchedAt();

  finder.follow(north(100));
  finder.follow(north(200));
  await rest();
  expect(shown).toEqual([2, '300']);
  expect(fetchedAt()).toEqual([]);

  finder.follow(north(2000));
  await rest();
  expect(fetchedAt()).toEqual([2000]);
  expect(shown).toEqual(['2000']);
});

test('a failed fetch keeps what is there, and the next move asks again', async () => {
  const finder = start();
  await finder.goTo(north(0));
  fetchStations.mockResolvedValueOnce(undefined);
  await Promise.all([finder.refresh(), rest()]);
  expect([shown, latest.hasFailed]).toEqual([[2, '300'], true]);
  fetchedAt();
  finder.follow(north(10));
  await rest();
  expect([fetchedAt(), latest.hasFailed]).toEqual([[10], false]);
  finder.follow(north(20));
  await rest();
  expect(fetchedAt()).toEqual([]);
});

test('a deleted station is gone at once, also when the others can’t be fetched anew', async () => {
  const finder = start();
  await finder.goTo(north(0));
  let answerLate = (_stations: Station[]) => {};
  fetchStations.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)));
  void finder.refresh();
  await rest();
  fetchStations.mockResolvedValue(undefined);
  finder.removeStation('300');
  expect(shown).toEqual([2]);
  void finder.refresh();
  answerLate(stations);
  await rest();
  finder.follow(north(10));
  await rest();
  expect(shown).toEqual([2]);
});

test('a refresh is made although the map moves on, and where it has come to', async () => {
  const finder = start();
  await finder.goTo(north(0));
  fetchedAt();
  const refreshed = finder.refresh();
  finder.follow(north(50));
  await rest();
  await refreshed;
  expect(fetchedAt()).toEqual([50]);
});

test('offline only a refresh asks; later the map fetches what it lacks', async () => {
  const finder = start();
  await finder.goTo(north(0));
  fetchedAt();
  isOnline.mockReturnValue(false);
  finder.follow(north(2000));
  await rest();
  expect(fetchedAt()).toEqual([]);
  fetchStations.mockResolvedValueOnce(undefined);
  void finder.refresh();
  await rest();
  expect(fetchedAt()).toEqual([2000]);
  isOnline.mockReturnValue(true);
  finder.tryAgain();
  await rest();
  expect(fetchedAt()).toEqual([2000]);
  expect(shown).toEqual(['2000']);
});

test('an answer that a newer fetch has overtaken changes nothing', async () => {
  const finder = start();
  let answerLate: (late: Station[]) => void = () => {};
  fetchStations.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)));
  void finder.goTo(north(0));
  await finder.goTo(north(2000));
  answerLate([]);
  await rest();
  expect(shown).toEqual(['2000']);
});

test('a fetch that is overtaken ends with the newer one', async () => {
  const finder = start();
  const answers: ((found: Station[]) => void)[] = [];
  fetchStations.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const onEnd = jest.fn();
  void finder.goTo(north(0)).then(onEnd);
  void finder.goTo(north(2000));
  answers[0]!([]);
  await rest();
  expect(onEnd).not.toHaveBeenCalled();
  answers[1]!(stations);
  await rest();
  expect(onEnd).toHaveBeenCalled();
});

test('what the map has shown stays known, until a refresh has brought the present stations', async () => {
  const finder = start();
  const known = () => latest.known.map(({ id }) => id);
  await finder.goTo(north(0));
  fetchStations.mockResolvedValueOnce([stationAt(2000), stationAt(2500)]);
  await finder.goTo(north(2000));
  expect(known()).toEqual(['2000', '2500', '0', '5', '300']);

  fetchStations.mockResolvedValueOnce(undefined);
  await Promise.all([finder.refresh(), rest()]);
  expect(known()).toHaveLength(5);
  fetchStations.mockResolvedValueOnce([stationAt(2000)]);
  finder.follow(north(2001));
  await rest();
  expect(known()).toEqual(['2000']);
});

test('of two fetches for an unmoved map only the newer counts', async () => {
  const finder = start();
  const answers: ((found: Station[]) => void)[] = [];
  fetchStations.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  void finder.goTo(north(0));
  void finder.refresh();
  await rest();
  answers[0]!(stations);
  answers[1]!([stationAt(300)]);
  await rest();
  expect(shown).toEqual(['300']);
});

test('zooming out fetches the wider view, and zooming in again fetches nothing', async () => {
  const finder = start();
  await finder.goTo(north(0));
  finder.follow({ ...north(0), latitudeDelta: 0.1, longitudeDelta: 0.1 });
  await rest();
  finder.follow(north(2000));
  await rest();
  expect(fetchStations.mock.calls.map(([{ radius }]) => Math.round(radius))).toEqual([1, 6]);
  expect(shown).toEqual(['2000']);
});
