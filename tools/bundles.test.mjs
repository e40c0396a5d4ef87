/** Bundles the app with every secret set, and looks which of them are in the result. */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';
import { at, buildWeb, exportApp, filesIn } from './project.mjs';
import { onlySettings, SETTING_NAMES } from './settingsForTests.mjs';
import { signingKey } from './signingKey.js';

const SECRETS = SETTING_NAMES.filter((name) => /SECRET|KEY|TOKEN|PASSWORD/.test(name));
const OF_PHONES = ['APPS_FLYER_KEY', 'BRAZE_KEY', 'CRASH_REPORTER_KEY', 'GOOGLE_API_KEY', 'MIXPANEL_TOKEN'];

const valueOf = (name) => `(the ${name})`;

/** Whether a text is in any file of a build; bytecode keeps its texts as they are. */
function searchIn(folder) {
  const contents = filesIn(at(folder)).map((file) => readFileSync(file));
  return (text) => contents.some((content) => content.includes(text));
}

async function secretsIn(platform, channel) {
  const folder = `dist/secrets-${platform}`;
  const settings = {
    ...Object.fromEntries(SECRETS.map((name) => [name, valueOf(name)])),
    EXPO_PUBLIC_APP_CHANNEL: channel,
  };
  const { ok, output } = await exportApp(platform, folder, onlySettings(settings));
  assert.ok(ok, output);
  const holds = searchIn(folder);
  return new Set(SECRETS.filter((name) => holds(valueOf(name))).map((name) => name.replace('EXPO_PUBLIC_', '')));
}

test('a Release bundle for Android holds only its own secrets', async () => {
  const own = ['CLIENT_SECRET', 'INTERCOM_KEY_ANDROID', 'INTERCOM_SECRET_ANDROID'];
  assert.deepEqual(await secretsIn('android', 'Release'), new Set([...OF_PHONES, ...own]));
});

test('a Staging bundle for iOS holds only its own secrets', async () => {
  const own = ['STAGING_CLIENT_SECRET', 'AUTOMATION_PASSWORD', 'INTERCOM_KEY_IOS', 'INTERCOM_SECRET_IOS'];
  assert.deepEqual(await secretsIn('ios', 'Staging'), new Set([...OF_PHONES, ...own]));
});

test('the browser build has the key of the sandbox, and the next build only its own secrets', async () => {
  const { ok, output } = await buildWeb();
  assert.ok(ok, output);
  assert.ok(searchIn('dist/web')(signingKey()), 'The key is not in the build');

  assert.deepEqual(await secretsIn('web', 'Release'), new Set(['CLIENT_SECRET', 'GOOGLE_API_KEY']));
  assert.ok(!searchIn('dist/secrets-web')(signingKey()), 'The key of the build before is still there');
});
