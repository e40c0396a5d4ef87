import { join, resolve } from 'node:path';
import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import { fields, type FieldsProvider } from '../fields';
import { INVITATION_KINDS } from '../invitations';
import type { Sandbox } from '../sandbox';
import { registerPage } from './page';

const PICTURES = join(__dirname, '../pictures');
const NAMED_BY_CONTENT = /[.-][0-9a-f]{32}[.@]/;

type App = { staticDir?: string; appUrl?: string };

/** What a browser opens: the page with the app in its frame, the app itself, and all pictures. */
export function registerSite(app: FastifyInstance, sandbox: Sandbox, { staticDir, appUrl }: App): void {
  const typed = app.withTypeProvider<FieldsProvider>();

  registerPage(app, sandbox, appUrl);

  typed.get('/pictures/:name', { schema: { params: fields({ name: 'text' }) } }, ({ params }, reply) => {
    const upload = sandbox.state.pictures.get(params.name);
    if (!upload) return reply.sendFile(params.name, PICTURES);
    // Whatever was uploaded, it is a picture and runs no scripts.
    return reply.type(upload.type).header('content-security-policy', 'sandbox').send(upload.bytes);
  });

  // An invitation's link opens the app in a browser too.
  for (const kind of appUrl ? INVITATION_KINDS : []) {
    app.get(`/${kind}`, ({ url }, reply) => reply.redirect(`${appUrl}#gettobrin:/${url}`));
  }

  if (!staticDir) return;
  const root = resolve(staticDir);
  app.register(
    async (part) => {
      part.register(fastifyStatic, {
        root,
        decorateReply: false,
        preCompressed: true,
        cacheControl: false,
        setHeaders(response, file) {
          response.setHeader('cache-control', NAMED_BY_CONTENT.test(file) ? 'max-age=31536000, immutable' : 'no-cache');
          // The scripts hold the key that signs payments, and any page could run them.
          response.setHeader('cross-origin-resource-policy', 'same-origin');
        },
      });
      // Addresses of screens belong to the app, which reads them itself. A page in place of a lost script would crash it.
      part.setNotFoundHandler(({ headers }, reply) =>
        headers.accept?.includes('text/html') ? reply.code(200).sendFile('index.html', root) : reply.code(404).send(),
      );
    },
    { prefix: '/app' },
  );
}
