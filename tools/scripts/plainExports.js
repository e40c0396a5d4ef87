const expoTransformer = require(require('expo/metro-config').unstable_transformerPath);

const FOLDERS = ['src/', 'node_modules/react-native-web/', 'node_modules/@react-navigation/'];

/** A module that hands on another's exports, or may change its own. */
const NEEDS_GETTERS = /^export\s+(let\b|var\s+\w+;|\*|\{)/m;

/**
 * The bundler gives every export a getter, which a browser has to compile at its first use, and runs default imports at
 * once. In these folders exports are plain fields and all imports wait until used.
 */
function transform(config, root, file, source, options) {
  const isListed = FOLDERS.some((folder) => file.replaceAll('\\', '/').startsWith(folder));
  const isPlain = options.platform === 'web' && isListed && !NEEDS_GETTERS.test(source);
  const customTransformOptions = { ...options.customTransformOptions, ...(isPlain && { liveBindings: 'false' }) };
  return expoTransformer.transform(config, root, file, source, { ...options, customTransformOptions });
}

module.exports = { ...expoTransformer, transform };
