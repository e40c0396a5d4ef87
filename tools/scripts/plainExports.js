const expoTransformer = require(require('expo/metro-config').unstable_transformerPath);

const PACKAGES = [
  '@react-navigation',
  'react-native-gesture-handler',
  'react-native-safe-area-context',
  'react-native-screens',
  'react-native-svg',
  'react-native-web',
];
const FOLDERS = ['src/', ...PACKAGES.map((name) => `node_modules/${name}/`)];

/** A module that hands on all of another's exports, or may change its own. */
const NEEDS_GETTERS = /^export\s+(let\b|var\s+\w+;|\*)/m;

const EXPORT_LIST = /^export\s*\{([^}]*)\}(?:\s*from\s*(['"][^'"]+['"]))?;?/gm;

/** `export { default as View } from './View'` runs that module at once; here it waits until somebody asks for it. */
function letExportsWait(source) {
  let count = 0;
  const withGetters = source.replace(EXPORT_LIST, (_, list, from) =>
    list
      .split(',')
      .map((entry) => entry.trim())
      .filter((entry) => entry && !entry.startsWith('type '))
      .map((entry) => {
        const [name, exported = name] = entry.split(/\s+as\s+/);
        const local = from ? `handedOn${count++}` : name;
        const define = `Object.defineProperty(exports, '${exported}', { enumerable: true, get: () => ${local} });`;
        return from ? `import { ${name} as ${local} } from ${from}; ${define}` : define;
      })
      .join(' '),
  );
  return withGetters === source
    ? source
    : `Object.defineProperty(exports, '__esModule', { value: true }); ${withGetters}`;
}

/** A style sheet comes with the module that imports it. The bundler would have the page wait for all of them. */
const addToPage = (sheet) =>
  `document.head.append(Object.assign(document.createElement('style'), { textContent: ${JSON.stringify(sheet)} }));`;

/**
 * The bundler gives every export a getter, which a browser has to compile at its first use, and runs default imports at
 * once. In these folders exports are plain fields and all imports wait until used.
 */
function transform(config, root, file, source, options) {
  if (options.platform === 'web' && file.endsWith('.css')) {
    return expoTransformer.transform(config, root, `${file}.js`, addToPage(String(source)), options);
  }
  const isListed = FOLDERS.some((folder) => file.replaceAll('\\', '/').startsWith(folder));
  const isPlain = options.platform === 'web' && isListed && !NEEDS_GETTERS.test(source);
  const customTransformOptions = { ...options.customTransformOptions, ...(isPlain && { liveBindings: 'false' }) };
  const text = isPlain ? letExportsWait(String(source)) : source;
  return expoTransformer.transform(config, root, file, text, { ...options, customTransformOptions });
}

module.exports = { ...expoTransformer, transform };
