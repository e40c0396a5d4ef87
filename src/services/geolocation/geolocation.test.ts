import { changeTimeouts } from '#test/changeTimeouts';
import type * as Phone from '#/platform/location';
import { calculateGreatCircleDistance } from './calculateGreatCircleDistance';
import { geodesicDistance } from './geodesicDistance';
import { runKalmanOnLocations } from './runKalmanOnLocations';
import type * as UserGeoInfo from './userGeoInfo';

const sergel = { latitude: 59.3326, longitude: 18.0649 };

describe('distances', () => {
  test('a known line on the ellipsoid', () => {
    const flinders = { latitude: -37.95103341666667, longitude: 144.42486788888888 };
    const buninyong = { latitude: -37.65282113888889, longitude: 143.92649552777777 };
    expect(geodesicDistance(flinders, buninyong)).toBe(54972);
  });

  test.each([
    ['the same point', sergel, sergel, 0],
    ['a degree along the equator', { latitude: 0, longitude: 179.5 }, { latitude: 0, longitude: -179.5 }, 111319],
    ['pole to pole', { latitude: 90, longitude: 0 }, { latitude: -90, longitude: 0 }, 20003931],
  ])('%s', (_name, from, to, metres) => {
    expect(geodesicDistance(from, to)).toBe(metres);
    expect(Math.abs(calculateGreatCircleDistance(from, to) - metres)).toBeLessThanOrEqual(metres * 0.006);
  });
});

describe('the place of a position', () => {
  const answers = jest.spyOn(globalThis, 'fetch');
  const answer = (body: object) => answers.mockResolvedValueOnce({ ok: true, json: async () => body } as Response);
  const north = (metres: number) => [sergel.latitude + metres / 111412, sergel.longitude] as const;

  let places: typeof UserGeoInfo;
  let phone: typeof Phone;
  beforeEach(() => {
    answers.mockReset().mockRejectedValue(new Error('down'));
    jest.isolateModules(() => {
      phone = jest.requireActual('#/platform/location');
      places = jest.requireActual('./userGeoInfo');
    });
  });

  test('is looked up again a kilometre away', async () => {
    answer({
      ...sergel,
      city: 'Stockholm',
      countryName: 'Sweden',
      localityInfo: { administrative: [{ name: 'S', adminLevel: 2 }] },
    });
    const place = await places.getUserGeoInfoByCoords(sergel.latitude, sergel.longitude);
    expect(place).toMatchObject({ city: 'Stockholm', country: 'Sweden', localityInfo: [{ name: 'S', level: 2 }] });
    expect(await places.getUserGeoInfoByCoords(...north(990))).toBe(place);
    expect(answers).toHaveBeenCalledTimes(1);
    await places.getUserGeoInfoByCoords(...north(1010));
    expect(answers).toHaveBeenCalledTimes(2);
  });

  test('comes from the phone when the service is down, else is asked for again', async () => {
    expect(await places.getUserGeoInfoByCoords(...north(0))).toEqual({});
    const address = {
      country: 'Sweden',
      countryCode: 'SE',
      adminArea: 'Stockholm',
      subAdminArea: null,
      locality: null,
    };
    jest.spyOn(phone.location, 'addressesAt').mockResolvedValueOnce([address]);
    expect(await places.getUserGeoInfoByCoords(...north(0))).toMatchObject({ city: 'Stockholm', source: 'rng' });
  });

  test('stays unknown when the phone takes long to find it', async () => {
    const restoreTimeouts = changeTimeouts(() => 0);
    jest.spyOn(phone.location, 'addressesAt').mockReturnValueOnce(new Promise(() => {}));
    expect(await places.getUserGeoInfoByCoords(...north(0))).toEqual({});
    restoreTimeouts();
  });

  test('of the internet address is looked up once, even in vain', async () => {
    expect(await places.getUserGeoInfoByIP()).toEqual({});
    answer({ city: 'Stockholm' });
    expect(await places.getUserGeoInfoByIP()).toEqual({});
  });
});

test('smoothing trusts exact fixes and goes on where it stopped', () => {
  const start = { latitude: 59, longitude: 18, accuracy: 0.5, timestamp: 1000, altitude: 3 };
  const [first, second] = runKalmanOnLocations([start, { ...start, latitude: 59.001, accuracy: 100 }], 1000);
  expect(first).toEqual({ ...start, timestamp: new Date(1000), variance: 1 });
  expect(second!.latitude).toBeCloseTo(59 + 0.001 / 10001, 9);
  expect(second!.altitude).toBe(3);

  const [later] = runKalmanOnLocations([{ ...start, latitude: 60, accuracy: 10, timestamp: 2000 }], 1000);
  expect(later!.latitude).toBeGreaterThan(59.99);
});
