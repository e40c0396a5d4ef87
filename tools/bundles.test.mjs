import assert from 'node:assert/strict';
import { createRequire } from 'node:module';
import { test } from 'node:test';
import { buildWeb, exportApp } from './project.mjs';
import { everySecret, searchIn, secretsIn } from './secretsForTests.mjs';
import { signingKey } from './signingKey.js';

test('the development server gives the scripts to this machine and its phones only', () => {
  const { server } = createRequire(import.meta.url)('../metro.config.js');
  const isServed = (host) => {
    let served = false;
    const serve = server.enhanceMiddleware(() => (served = true));
    serve({ url: '/', headers: { host } }, { setHeader: () => undefined, end: () => undefined });
    return served;
  };
  const own = ['localhost:4001', '127.0.0.1:4001', '[::1]:4001', '192.168.1.7:8081'];
  assert.deepEqual([...own, 'evil.example:4001', 'localhost.evil.example', undefined].filter(isServed), own);
});

test('the browser build has the key of the sandbox, and the next build only its own secrets', async () => {
  const { ok, output } = await buildWeb();
  assert.ok(ok, output);
  assert.ok(searchIn('dist/web')(signingKey()), 'The key is not in the build');

  const next = await exportApp('web', 'dist/secrets-web', everySecret('Release'));
  assert.ok(next.ok, next.output);
  assert.deepEqual(secretsIn('dist/secrets-web'), new Set(['CLIENT_SECRET', 'GOOGLE_API_KEY']));
  assert.ok(!searchIn('dist/secrets-web')(signingKey()), 'The key of the build before is still there');
});
