import { join, resolve } from 'node:path';
import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import { fields, type FieldsProvider } from '../fields';
import type { Sandbox } from '../sandbox';
import { demoUser } from '../seed/users';

const PAGE = join(__dirname, '../page');
const PICTURES = join(__dirname, '../pictures');

type App = { staticDir?: string; appUrl?: string };

/** What a browser opens: the page with the app in its frame, the app itself, and all pictures. */
export function registerSite(app: FastifyInstance, { state }: Sandbox, { staticDir, appUrl }: App): void {
  const typed = app.withTypeProvider<FieldsProvider>();

  app.register(fastifyStatic, { root: PAGE, prefix: '/page/' });
  app.get('/', (_request, reply) => reply.sendFile('index.html', PAGE));

  typed.get('/pictures/:name', { schema: { params: fields({ name: 'text' }) } }, ({ params }, reply) => {
    const upload = state.pictures.get(params.name);
    if (!upload) return reply.sendFile(params.name, PICTURES);
    // Whatever was uploaded, it is a picture and runs no scripts.
    return reply.type(upload.type).header('content-security-policy', 'sandbox').send(upload.bytes);
  });

  /** What the page shows beside the app. */
  app.get('/sandbox/overview', () => ({
    result: {
      appUrl,
      login: { email: demoUser.email, password: demoUser.password },
      messages: state.messages.slice(-1),
      disturbances: state.disturbances,
      packages: state.packages
        .filter(({ code }) => /^\d+$/.test(code))
        .map(({ code, name }) => ({ name, barcode: `/sandbox/barcodes/${code}` })),
    },
  }));

  typed.get('/sandbox/barcodes/:code', { schema: { params: fields({ code: 'text' }) } }, async ({ params }, reply) => {
    const text = state.packages.find(({ code }) => code === params.code)?.code;
    if (!text) return reply.callNotFound();
    const { toBuffer } = await import('bwip-js/node');
    const picture = await toBuffer({
      bcid: text.length === 8 ? 'ean8' : 'ean13',
      text,
      includetext: true,
      height: 16,
      padding: 8,
      backgroundcolor: 'ffffff',
    });
    return reply.type('image/png').send(picture);
  });

  if (!staticDir) return;
  const root = resolve(staticDir);
  app.register(
    async (part) => {
      part.register(fastifyStatic, { root, decorateReply: false });
      // Addresses of screens belong to the app, which reads them itself.
      part.setNotFoundHandler((_request, reply) => reply.code(200).sendFile('index.html', root));
    },
    { prefix: '/app' },
  );
}
