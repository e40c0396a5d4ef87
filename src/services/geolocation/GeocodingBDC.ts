import { settings } from '#/core/config/settings';
import { fetchJson } from './fetchJson';

type Answer = {
  lookupSource: string;
  locality: string;
  principalSubdivision: string;
  city: string;
  countryName: string;
  countryCode: string;
  postcode: string;
  localityInfo?: { administrative?: { name: string; adminLevel: number }[] };
  latitude: number;
  longitude: number;
};

const ANSWER_WAIT = 2000;

const toPlace = (answer: Answer) => ({
  /** How the service found the place. */
  source: answer.lookupSource,
  locality: answer.locality,
  principalSubdivision: answer.principalSubdivision,
  city: answer.city,
  country: answer.countryName,
  country_code: answer.countryCode,
  post_code: answer.postcode,
  localityInfo: (answer.localityInfo?.administrative ?? []).map(({ name, adminLevel }) => ({
    name,
    level: adminLevel,
  })),
  lat: answer.latitude,
  lng: answer.longitude,
});

/** Empty when the lookup failed. */
export type Place = Partial<ReturnType<typeof toPlace>>;

export const GeocodingBDC = {
  /** The place at a position; without one, the place of the phone's address in the internet. */
  async getInfoByCoordsOrIp(latitude?: number | null, longitude?: number | null): Promise<Place> {
    const position = latitude && longitude ? `&latitude=${latitude}&longitude=${longitude}` : '';
    const address = `${settings.geocodingUrl}/data/reverse-geocode-client?localityLanguage=en${position}`;
    try {
      return toPlace((await fetchJson(address, ANSWER_WAIT)) as Answer);
    } catch {
      return {};
    }
  },
};
