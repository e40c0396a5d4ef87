const path = require('node:path');

/** What runs at once. A browser could read several scripts side by side, but each costs more than that saves. */
const START = 'start';

/** Packages that need nothing of the app, and run while the browser is still reading it. */
const LIBRARIES = 'libraries';
const RUN_ALONE = [
  'babel/runtime',
  'css-in-js-utils',
  'fbjs',
  'hyphenate-style-name',
  'immer',
  'inline-style-prefixer',
  'memoize-one',
  'nullthrows',
  'postcss-value-parser',
  'react',
  'react-dom',
  'react-native-web',
  'react-native/normalize-colors',
  'react-redux',
  'redux',
  'redux-saga',
  'redux-saga/core',
  'redux-saga/deferred',
  'redux-saga/delay-p',
  'redux-saga/is',
  'redux-saga/symbols',
  'reduxjs/toolkit',
  'redux-thunk',
  'reselect',
  'scheduler',
  'styleq',
];

/** Every start needs the app, and then one of the first screens. What those share comes with the app. */
const APP = 'GuardedApp';
const FIRST = [APP, 'Scanner', 'OnboardingCarousal', 'PreRegistration'];

const PACKAGE = /.*\/node_modules\/@?((?<=@)[^/]+\/[^/]+|[^/]+)\//;
const ROOM = /.*\/src\/(features\/[^/]+|[^/]+)\//;

const withSlashes = (file) => file.replaceAll('\\', '/');

const packageOf = (file) => withSlashes(file).match(PACKAGE)?.[1];

/** A package, a feature or a room. */
function folderOf(file) {
  const folder = packageOf(file) ?? withSlashes(file).match(ROOM)?.[1] ?? 'other';
  return folder.replace(/\W+/g, '-');
}

const nameOf = (file) =>
  file.includes('node_modules') ? folderOf(file) : path.posix.basename(withSlashes(file)).split('.')[0];

function reach(modules, first, known = new Set()) {
  const found = new Set(known.has(first) ? [] : [first]);
  for (const file of found) for (const next of modules.get(file).needs) if (!known.has(next)) found.add(next);
  return found;
}

/**
 * Gives each module one script. `modules` maps a file to the files it `needs` and those it `imports` when asked. The
 * first screens get just what they need; what later ones share is packed by folder.
 */
function planScripts(modules, entries) {
  const start = new Set(entries.flatMap((entry) => [...reach(modules, entry)]));
  const targets = [...new Set([...modules.values()].flatMap(({ imports }) => imports))].sort();
  const needsOf = new Map(targets.map((target) => [target, reach(modules, target, start)]));
  const runsAlone = (file) => [...reach(modules, file)].every((needed) => RUN_ALONE.includes(packageOf(needed)));
  const scriptOf = new Map([...start].map((file) => [file, runsAlone(file) ? LIBRARIES : START]));
  for (const file of modules.keys()) {
    const users = targets.filter((target) => needsOf.get(target).has(file)).map(nameOf);
    if (!users.length) continue;
    const first = users.filter((name) => FIRST.includes(name));
    const isShared = users.length > 1;
    if (first.includes(APP) || first.length > 1) scriptOf.set(file, APP);
    else scriptOf.set(file, first[0] ?? (isShared ? `shared-${folderOf(file)}` : users[0]));
  }

  const scriptsOf = (files) => [...new Set([...files].map((file) => scriptOf.get(file)))].sort();
  return { scriptOf, imports: new Map(targets.map((target) => [target, scriptsOf(needsOf.get(target))])) };
}

module.exports = { planScripts, LIBRARIES, START, APP };
