import { sleep } from '#/core/time/sleep';
import { location } from '#/platform/location';
import type { Point } from './calculateGreatCircleDistance';
import { GeocodingBDC, type Place } from './GeocodingBDC';
import { geodesicDistance } from './geodesicDistance';

/** What the phone's own geocoder knows of a position; empty when it knows nothing. */
export type GeocoderPlace = Partial<
  Record<'country' | 'countryCode' | 'subAdminArea' | 'city' | 'locality', string | null> & { source: 'rng' }
>;

/** A position this close to the one looked up last is in the same place, in metres. */
const SAME_PLACE = 1000;

/** The phone's geocoder asks a server too, and scans and drop-offs wait for its answer. In milliseconds. */
const GEOCODER_WAIT = 2000;

let lastPlace: Place | GeocoderPlace | undefined;
let lastPoint: Point | undefined = { latitude: 0, longitude: 0 };
let placeByIp: Place | undefined;

export async function getUserGeolocationByCoords(latitude: number, longitude: number): Promise<GeocoderPlace> {
  try {
    const addresses = await Promise.race([location.addressesAt(latitude, longitude), sleep(GEOCODER_WAIT)]);
    const address = addresses?.[0];
    if (!address) return {};
    const { country, countryCode, subAdminArea, adminArea, locality } = address;
    return { country, countryCode, subAdminArea, city: locality || adminArea, locality, source: 'rng' };
  } catch {
    return {};
  }
}

/** The place at a position. The phone's geocoder answers when the service doesn't. */
export async function getUserGeoInfoByCoords(latitude?: number | null, longitude?: number | null) {
  const point = latitude && longitude ? { latitude, longitude } : undefined;
  if (point && lastPoint && geodesicDistance(lastPoint, point) < SAME_PLACE) return lastPlace;

  const place = await GeocodingBDC.getInfoByCoordsOrIp(latitude, longitude);
  if (place.lat !== undefined && place.lng !== undefined) {
    lastPoint = { latitude: place.lat, longitude: place.lng };
    return (lastPlace = place);
  }
  const found = point ? await getUserGeolocationByCoords(point.latitude, point.longitude) : {};
  lastPoint = found.source && point;
  return (lastPlace = found);
}

/** The place of the phone's address in the internet, looked up once. */
export async function getUserGeoInfoByIP(): Promise<Place> {
  placeByIp ??= await GeocodingBDC.getInfoByCoordsOrIp();
  return placeByIp;
}
