import assert from 'node:assert/strict';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { test } from 'node:test';
import { buildWeb, exportApp } from './project.mjs';
import { createTextSearch, everySecret, secretsIn } from './secretsForTests.mjs';
import { debugKey, signingKey } from './signingKey.js';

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

test('of the developer’s settings, only the secret of a phone’s debug build is known here', (t) => {
  const folder = mkdtempSync(path.join(tmpdir(), 'tobrin-settings-'));
  t.after(() => rmSync(folder, { recursive: true }));
  const write = (name, ...lines) => writeFileSync(path.join(folder, name), lines.join('\n'));
  write('.env', 'EXPO_PUBLIC_CLIENT_SECRET=one', 'EXPO_PUBLIC_STAGING_CLIENT_SECRET=t\\$o');
  assert.equal(debugKey(folder), undefined);
  delete process.env.EXPO_NO_DOTENV;
  t.after(() => (process.env.EXPO_NO_DOTENV = '1'));
  assert.equal(debugKey(folder), 'one');
  write('.env.local', 'EXPO_PUBLIC_APP_CHANNEL=Staging');
  assert.equal(debugKey(folder), 't$o');
});

test('the browser build has the key of the sandbox, and the next build only its own secrets', async () => {
  const { ok, output } = await buildWeb();
  assert.ok(ok, output);
  assert.ok(createTextSearch('dist/web')(signingKey()), 'The key is not in the build');

  const next = await exportApp('web', 'dist/secrets-web', everySecret('Release'));
  assert.ok(next.ok, next.output);
  assert.deepEqual(secretsIn('dist/secrets-web'), new Set(['CLIENT_SECRET', 'GOOGLE_API_KEY']));
  assert.ok(!createTextSearch('dist/secrets-web')(signingKey()), 'The key of the build before is still there');
});
