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

/** The script with what the first screens do without. */
const LATER = 'later';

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
 * first screens get just what they need, without the files that `canWait`; what later ones share is packed by folder.
 */
function planScripts(modules, entries, canWait = new Set()) {
  const atOnce = (files) => [...files].filter((file) => !canWait.has(file));
  const start = new Set(entries.flatMap((entry) => [...reach(modules, entry)]));
  const known = new Set(atOnce(start));
  const targets = [...new Set([...modules.values()].flatMap(({ imports }) => imports))].sort();
  const needsOf = new Map(targets.map((target) => [target, reach(modules, target, known)]));
  const usersOf = (file) => targets.filter((target) => needsOf.get(target).has(file)).map(nameOf);
  const firstUsersOf = (file) => usersOf(file).filter((name) => FIRST.includes(name));

  const first = [...modules.keys()].filter((file) => start.has(file) || firstUsersOf(file).length);
  const app = atOnce(first).filter((file) => {
    const users = firstUsersOf(file);
    return users.includes(APP) || users.length > 1;
  });
  const runsAlone = (file) => [...reach(modules, file)].every((needed) => RUN_ALONE.includes(packageOf(needed)));
  const scriptOf = new Map([
    ...first.map((file) => [file, canWait.has(file) ? LATER : firstUsersOf(file)[0]]),
    ...app.map((file) => [file, APP]),
    ...[...known].map((file) => [file, START]),
    ...[...known].filter(runsAlone).map((file) => [file, LIBRARIES]),
  ]);
  for (const file of modules.keys()) {
    const users = usersOf(file);
    if (scriptOf.has(file) || !users.length) continue;
    scriptOf.set(file, users.length > 1 ? `shared-${folderOf(file)}` : users[0]);
  }

  const scriptsOf = (files) => [...new Set([...files].map((file) => scriptOf.get(file)))].sort();
  const neededBy = (target) => (FIRST.includes(nameOf(target)) ? atOnce(needsOf.get(target)) : needsOf.get(target));
  const imports = new Map(targets.map((target) => [target, scriptsOf(neededBy(target))]));
  return { scriptOf, first, imports };
}

module.exports = { planScripts, LIBRARIES, START, APP, LATER };
