import type { FastifyInstance } from 'fastify';

declare module 'fastify' {
  interface FastifyContextConfig {
    /** Fields that the app sends to this route, and that the sandbox has no use for: these, or all that it doesn't know. */
    unused?: string[] | 'rest';
  }
}

/** Such fields that many routes get. */
const UNUSED = ['deviceUID', 'app_version', 'geoInfo', 'push_notification_token'];

/** Says on the console which fields of a body its route doesn't know: the answer sounds as if they had been saved. */
export function logUnknownFields(app: FastifyInstance): void {
  app.addHook('preValidation', async ({ method, body, is404, routeOptions: { url, schema, config } }) => {
    const { unused = [] } = config;
    if (is404 || unused === 'rest' || !body || typeof body !== 'object') return;
    const { properties = {} } = Object(schema?.body);
    const known = [...Object.keys(properties), ...UNUSED, ...unused];
    const dropped = Object.keys(body).filter((name) => !known.includes(name));
    if (dropped.length) console.log(`${method} ${url} drops ${dropped.join(', ')}`);
  });
}
