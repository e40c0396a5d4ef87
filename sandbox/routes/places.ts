import type { FastifyInstance } from 'fastify';
import { kilometresBetween, type Position } from '../position';
import { stockholm, towns } from '../seed/towns';

const TOWN_RADIUS_KM = 25;
const NO_COUNTRY = { countryName: '', countryCode: '', postcode: '' };

/**
 * Stands in for two public services. They know the towns of the seed data and name no place outside them; by their
 * internet address all are in Stockholm.
 */
export function registerPlaces(app: FastifyInstance): void {
  app.get('/me.json', ({ ip }) => {
    const { countryName, countryCode, postcode } = stockholm.address!;
    return { ip: { city: stockholm.name, country: countryName, country_code: countryCode, ip, post_code: postcode } };
  });
  app.get<{ Querystring: { latitude?: string; longitude?: string } }>(
    '/data/reverse-geocode-client',
    ({ query: { latitude = stockholm.centre[0], longitude = stockholm.centre[1] } }) => {
      const position: Position = [Number(latitude), Number(longitude)];
      const { name = '', address = NO_COUNTRY } =
        towns.find(({ centre }) => kilometresBetween(centre, position) <= TOWN_RADIUS_KM) ?? {};
      return {
        lookupSource: 'sandbox',
        locality: name,
        principalSubdivision: name,
        city: name,
        ...address,
        latitude: position[0],
        longitude: position[1],
      };
    },
  );
}
