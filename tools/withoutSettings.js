/* global __dirname */
const { createHash } = require('node:crypto');
const { readdirSync, readFileSync } = require('node:fs');
const path = require('node:path');

/** The hashes of the sources that read a setting. */
const readersOfSettings = () =>
  readdirSync(path.join(__dirname, '../src'), { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && /\.tsx?$/.test(entry.name))
    .map((entry) => readFileSync(path.join(entry.parentPath, entry.name)))
    .filter((source) => source.includes('process.env.EXPO_PUBLIC_'))
    .map((source) => createHash('sha1').update(source).digest());

/**
 * The bundler's cache without the modules that settings are written into. The cache knows a module by its source
 * alone, so it would serve the secrets of an earlier build.
 */
module.exports = function withoutSettings(store) {
  const readers = readersOfSettings();
  // A key ends with the hash of its source; `tools/bundles.test.mjs` fails when it no longer does.
  const readsSettings = (key) => readers.some((hash) => key.subarray(-hash.length).equals(hash));
  return {
    get: (key) => (readsSettings(key) ? null : store.get(key)),
    set: (key, value) => (readsSettings(key) ? undefined : store.set(key, value)),
    clear: () => store.clear(),
  };
};
