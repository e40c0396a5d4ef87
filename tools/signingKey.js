/* global __dirname */
const { randomBytes } = require('node:crypto');
const fs = require('node:fs');
const path = require('node:path');
const { parseEnv } = require('node:util');

const root = path.join(__dirname, '..');

/** Made at its first use. Programs that start together get the same one: only the first link succeeds. */
function machineKey() {
  const file = path.join(root, '.cache', 'signingKey');
  if (!fs.existsSync(file)) {
    const draft = `${file}.${process.pid}`;
    fs.mkdirSync(path.dirname(file), { recursive: true });
    fs.writeFileSync(draft, randomBytes(24).toString('hex'), { mode: 0o600 });
    try {
      fs.linkSync(draft, file);
    } catch {
      if (!fs.existsSync(file)) fs.renameSync(draft, file);
    }
    fs.rmSync(draft, { force: true });
  }
  return fs.readFileSync(file, 'utf8');
}

/** A setting of the chosen channel. */
const channelSetting = (name, env = process.env) =>
  env[`EXPO_PUBLIC_${env.EXPO_PUBLIC_APP_CHANNEL === 'Staging' ? 'STAGING_' : ''}${name}`];

/** What the sandbox checks payments with: the client secret of the environment, or else a key of this machine. */
const signingKey = () => channelSetting('CLIENT_SECRET') || machineKey();

/** Hands that key to the app that this process builds or tests, unless the app is for a real service. */
function handKeyToApp() {
  process.env.EXPO_PUBLIC_SANDBOX_KEY = channelSetting('HOST')?.startsWith('https:') ? '' : signingKey();
}

/** The files that Expo reads for a debug build, the last word last. */
const ENV_FILES = ['.env', '.env.development', '.env.local', '.env.development.local'];

/** What a phone's debug build signs with instead, if these files have a client secret. */
function debugKey(folder = root) {
  if (process.env.EXPO_NO_DOTENV) return undefined;
  const files = ENV_FILES.map((name) => path.join(folder, name)).filter((file) => fs.existsSync(file));
  const env = Object.assign({}, ...files.map((file) => parseEnv(fs.readFileSync(file, 'utf8'))), process.env);
  // As Expo reads it.
  return channelSetting('CLIENT_SECRET', env)?.replaceAll('\\$', '$') || undefined;
}

module.exports = { signingKey, debugKey, handKeyToApp };
