import type { FastifyInstance } from 'fastify';

/** The cities of the seed data's stations. */
const CITIES = [
  { city: 'Stockholm', country: 'Sweden', countryCode: 'SE', postcode: '111 29', at: [59.3293, 18.0686] },
  { city: 'Göteborg', country: 'Sweden', countryCode: 'SE', postcode: '411 03', at: [57.7089, 11.9746] },
  { city: 'Oslo', country: 'Norway', countryCode: 'NO', postcode: '0151', at: [59.9115, 10.7579] },
  { city: 'Helsinki', country: 'Finland', countryCode: 'FI', postcode: '00100', at: [60.1699, 24.9384] },
  { city: 'København', country: 'Denmark', countryCode: 'DK', postcode: '1550', at: [55.6761, 12.5683] },
  { city: 'Manchester', country: 'United Kingdom', countryCode: 'GB', postcode: 'M2 5DB', at: [53.484, -2.2446] },
  { city: 'Berlin', country: 'Germany', countryCode: 'DE', postcode: '10178', at: [52.52, 13.405] },
  { city: 'Paris', country: 'France', countryCode: 'FR', postcode: '75004', at: [48.8566, 2.3522] },
  { city: 'Lisboa', country: 'Portugal', countryCode: 'PT', postcode: '1100-053', at: [38.7223, -9.1393] },
] as const;
const HOME = CITIES[0];

function nearestCity(latitude: number, longitude: number) {
  const distance = ({ at }: (typeof CITIES)[number]) =>
    Math.hypot(at[0] - latitude, (at[1] - longitude) * Math.cos((latitude * Math.PI) / 180));
  return [...CITIES].sort((one, other) => distance(one) - distance(other))[0]!;
}

/**
 * Stands in for two public services. They know the cities of the seed data, and everybody is in the nearest one; by
 * their internet address all are in the first.
 */
export function registerPlaces(app: FastifyInstance): void {
  app.get('/me.json', ({ ip }) => {
    const { city, country, countryCode, postcode } = HOME;
    return { ip: { city, country, country_code: countryCode, ip, post_code: postcode } };
  });
  app.get<{ Querystring: { latitude?: string; longitude?: string } }>(
    '/data/reverse-geocode-client',
    ({ query: { latitude = HOME.at[0], longitude = HOME.at[1] } }) => {
      const place = { latitude: Number(latitude), longitude: Number(longitude) };
      const { city, country, countryCode, postcode } = nearestCity(place.latitude, place.longitude);
      return {
        lookupSource: 'sandbox',
        locality: city,
        principalSubdivision: city,
        city,
        countryName: country,
        countryCode,
        postcode,
        ...place,
      };
    },
  );
}
