const { readFileSync } = require('node:fs');
const { isIP } = require('node:net');
const { getDefaultConfig } = require('expo/metro-config');
const { splitScripts } = require('./tools/scripts/splitScripts');
const { handKeyToApp } = require('./tools/signingKey');
const withoutSettings = require('./tools/withoutSettings');

handKeyToApp();

const config = getDefaultConfig(__dirname);
config.cacheStores = config.cacheStores.map(withoutSettings);
// Engines that a browser fetches as they are, when it needs them.
config.resolver.assetExts.push('wasm', 'min.mjs');

// A module runs when something of it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

config.transformerPath = require.resolve('./tools/scripts/plainExports');
// Expo leaves a project's own transformer out of the cache's key.
config.cacheVersion = readFileSync(config.transformerPath, 'utf8');

// Should a newer Expo break these two lines, the app also starts without them, only more slowly.
config.serializer.customSerializer = splitScripts(config.serializer.customSerializer);
config.transformer.asyncRequireModulePath = require.resolve('./tools/scripts/asyncRequire');

/** A site can give a name of its own to this machine, but no address. Phones in the same network ask by that. */
function isOwn(host) {
  const address = `http://${host}`;
  const name = URL.canParse(address) ? new URL(address).hostname.replace(/^\[|\]$/g, '') : '';
  return name === 'localhost' || isIP(name) > 0;
}

// The page asks for its fonts and icon under `/app`, as in a build; `npm run dev` has `public/` at the root.
config.server.enhanceMiddleware = (serve) => (request, response, next) => {
  request.url = request.url.replace(/^\/app\//, '/');
  // As in `sandbox/`: no other site may read or run the scripts, which hold the key that signs payments.
  if (!isOwn(request.headers.host)) {
    response.statusCode = 403;
    return response.end('The app is served to this machine and its phones only.');
  }
  response.setHeader('cross-origin-resource-policy', 'same-site');
  return serve(request, response, next);
};

const listMeasures = require.resolve('./tools/scripts/measureLists');
const rootComponent = './app/RootComponent';

config.resolver.resolveRequest = (context, name, platform) => {
  // The kit's own page for journeys (`e2e/kitPage/`) is this build with another root.
  const asked = name === rootComponent ? (process.env.ROOT_COMPONENT ?? name) : name;
  const found = context.resolveRequest(context, asked, platform);
  const isMeasured = found.filePath?.endsWith('measureLayout.web.js') && context.originModulePath !== listMeasures;
  return isMeasured ? { ...found, filePath: listMeasures } : found;
};

module.exports = config;
