import { basename, dirname, join } from 'node:path';
import fastifyStatic from '@fastify/static';
import type { RenderOptions } from 'bwip-js/node';
import type { FastifyInstance, FastifyReply } from 'fastify';
import { fields, type FieldsProvider } from '../fields';
import { overviewOf } from '../overview';
import type { Sandbox } from '../sandbox';
import { challengeOfCode } from '../seed/challenges';
import { UNKNOWN_CODE } from '../seed/packageCatalog';

const PAGE = join(__dirname, '../page');

/** What the page has in common with the app. */
const SHARED_FILES = {
  'icon.svg': '../../public/icon.svg',
  'fonts/title': '@expo-google-fonts/nunito/800ExtraBold/Nunito_800ExtraBold.ttf',
  'fonts/regular': '@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf',
  'fonts/medium': '@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf',
};

/** Takes a moment only, so every reload shows the page as it is written now. */
async function bundleScript() {
  const { build } = await import('esbuild');
  const { outputFiles } = await build({
    entryPoints: [join(PAGE, 'main.tsx')],
    bundle: true,
    write: false,
    minify: true,
    format: 'esm',
    jsx: 'automatic',
    tsconfigRaw: {},
  });
  return outputFiles[0]!.text;
}

async function sendCode(reply: FastifyReply, code: RenderOptions) {
  const { toBuffer } = await import('bwip-js/node');
  return reply.type('image/png').send(await toBuffer({ padding: 8, backgroundcolor: 'ffffff', ...code }));
}

/** The page that plays the world around the phone, with the app in its frame. */
export function registerPage(app: FastifyInstance, { state }: Sandbox, appUrl?: string): void {
  const typed = app.withTypeProvider<FieldsProvider>();

  app.register(fastifyStatic, { root: PAGE, prefix: '/page/' });
  app.get('/', (_request, reply) => reply.sendFile('index.html', PAGE));
  app.get('/page/main.js', async (_request, reply) => reply.type('text/javascript').send(await bundleScript()));
  for (const [name, source] of Object.entries(SHARED_FILES)) {
    app.get(`/page/${name}`, (_request, reply) => {
      const file = require.resolve(source);
      return reply.sendFile(basename(file), dirname(file));
    });
  }

  app.get('/sandbox/overview', () => ({ result: overviewOf(state, appUrl) }));

  typed.get('/sandbox/barcodes/:code', { schema: { params: fields({ code: 'text' }) } }, ({ params }, reply) => {
    const text = [
      UNKNOWN_CODE,
      challengeOfCode(params.code)?.triggerCode,
      ...state.packages.map(({ code }) => code),
    ].find((code) => code === params.code);
    if (!text) return reply.callNotFound();
    return sendCode(reply, { bcid: text.length === 8 ? 'ean8' : 'ean13', text, includetext: true, height: 16 });
  });
  typed.get('/sandbox/qr', { schema: { querystring: fields({ text: 'text' }) } }, ({ query }, reply) =>
    sendCode(reply, { bcid: 'qrcode', text: query.text }),
  );
}
