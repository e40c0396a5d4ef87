import assert from 'node:assert/strict';
import { test } from 'node:test';
import { buildWeb, exportApp } from './project.mjs';
import { everySecret, searchIn, secretsIn } from './secretsForTests.mjs';
import { signingKey } from './signingKey.js';

test('the browser build has the key of the sandbox, and the next build only its own secrets', async () => {
  const { ok, output } = await buildWeb();
  assert.ok(ok, output);
  assert.ok(searchIn('dist/web')(signingKey()), 'The key is not in the build');

  const next = await exportApp('web', 'dist/secrets-web', everySecret('Release'));
  assert.ok(next.ok, next.output);
  assert.deepEqual(secretsIn('dist/secrets-web'), new Set(['CLIENT_SECRET', 'GOOGLE_API_KEY']));
  assert.ok(!searchIn('dist/secrets-web')(signingKey()), 'The key of the build before is still there');
});
