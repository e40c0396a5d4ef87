import type { FastifyInstance } from 'fastify';
import { Refusal } from './Refusal';

const OWN_MACHINE = ['localhost', '127.0.0.1', '[::1]'];

const isOwn = (address: string) => URL.canParse(address) && OWN_MACHINE.includes(new URL(address).hostname);

/** Any web page that is open in the developer's browser could read and steer the service otherwise. */
export function refuseOtherOrigins(app: FastifyInstance): void {
  app.addHook('onRequest', async ({ headers: { host, origin }, url }) => {
    // A legal text has no origin within the app, and still asks for the fonts.
    const isGuest = origin && !isOwn(origin) && !url.startsWith('/page/');
    if (isGuest || !isOwn(`http://${host}`)) {
      throw new Refusal('stranger', 'The sandbox serves its own machine only.', { status: 403 });
    }
  });
}
