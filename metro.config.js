const { readFileSync } = require('node:fs');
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

config.serializer.customSerializer = splitScripts(config.serializer.customSerializer);
config.transformer.asyncRequireModulePath = require.resolve('./tools/scripts/asyncRequire');

// The page asks for its fonts and icon under `/app`, as in a build; `npm run dev` has `public/` at the root.
config.server.enhanceMiddleware = (serve) => (request, response, next) => {
  request.url = request.url.replace(/^\/app\//, '/');
  // As in `sandbox/routes/site.ts`: no other site may run the scripts, which hold the key that signs payments.
  response.setHeader('cross-origin-resource-policy', 'same-site');
  return serve(request, response, next);
};

// The kit's own page for journeys (`e2e/kitPage/`) is this build with another root.
if (process.env.ROOT_COMPONENT) {
  config.resolver.resolveRequest = (context, name, platform) =>
    context.resolveRequest(context, name === './app/RootComponent' ? process.env.ROOT_COMPONENT : name, platform);
}

module.exports = config;
