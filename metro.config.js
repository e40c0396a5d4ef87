const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm');

// A module runs when something of it is first used, not when the app starts. Only Redux Toolkit must run as a
// whole in a browser, or it would get an Immer of its own.
const toolkit = path.join(__dirname, 'node_modules/@reduxjs/toolkit/dist/redux-toolkit.browser.mjs');
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: { blockList: { [toolkit]: true } } },
});

/** What packages load in a browser and this app never uses, by package. */
const UNUSED = {
  '@react-navigation/stack': /\/InteractionManager$/, // looked for in all of React Native, which runs for it
  'react-native-gesture-handler': /\/web_hammer\//,
  htmlparser2: /^domutils$/,
};
config.resolver.resolveRequest = (context, name, platform) => {
  const isUnused = ([owner, part]) => part.test(name) && context.originModulePath.includes(`/${owner}/`);
  return platform === 'web' && Object.entries(UNUSED).some(isUnused)
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);
};

/**
 * In the browser each lazy part of the app is a script. What several of them share is one more, which Expo would load
 * before the app starts; this leaves it to `src/platform/laterScripts.web.ts` and the first part that is asked for.
 */
function shareLater(artifacts) {
  const find = (name) => artifacts.find(({ type, originFilename }) => type === 'js' && originFilename.endsWith(name));
  const shared = find('__common.js');
  const runtime = find('__expo-metro-runtime.js');
  if (!shared || !runtime) return;

  shared.metadata.isAsync = true;
  const sharedName = path.basename(shared.filename);
  runtime.source = `globalThis.sharedScript=new URL("${sharedName}",document.currentScript.src).href;${runtime.source}`;
  // Names carry a hash of the content, which has changed.
  const runtimeName = runtime.filename.replace(/\.js$/, sharedName.replace('__common', ''));
  const present = (name) => (name === runtime.filename ? runtimeName : name);
  for (const { metadata } of artifacts) {
    metadata.requires = metadata.requires?.filter((name) => name !== shared.filename).map(present);
  }
  runtime.filename = runtimeName;
}

const serialize = config.serializer.customSerializer;
config.serializer.customSerializer = async (...graph) => {
  const output = await serialize(...graph);
  if (output.artifacts) shareLater(output.artifacts);
  return output;
};

module.exports = config;
