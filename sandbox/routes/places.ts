import type { FastifyInstance } from 'fastify';

const HOME = {
  city: 'Stockholm',
  country: 'Sweden',
  countryCode: 'SE',
  postcode: '111 29',
  latitude: 59.3293,
  longitude: 18.0686,
};

/** Stands in for two public services. Both believe that everybody is in the seed data's first city. */
export function registerPlaces(app: FastifyInstance): void {
  const { city, country, countryCode, postcode } = HOME;
  app.get('/me.json', ({ ip }) => ({ ip: { city, country, country_code: countryCode, ip, post_code: postcode } }));
  app.get<{ Querystring: { latitude?: string; longitude?: string } }>(
    '/data/reverse-geocode-client',
    ({ query: { latitude = HOME.latitude, longitude = HOME.longitude } }) => ({
      lookupSource: 'sandbox',
      locality: city,
      principalSubdivision: 'Stockholms län',
      city,
      countryName: country,
      countryCode,
      postcode,
      latitude: Number(latitude),
      longitude: Number(longitude),
    }),
  );
}
