const path = require('node:path');

/** Every start needs the app, and the scanner comes with it. Who isn't signed in needs the way in first. */
const [APP, SCANNER, WAY_IN] = ['GuardedApp', 'Scanner', 'authScreens'];

/** The start's modules lie in this many scripts each, which a browser reads side by side. */
const SIDE_BY_SIDE = 3;

const PACKAGE = /.*\/node_modules\/@?((?<=@)[^/]+\/[^/]+|[^/]+)\//;
const ROOM = /.*\/src\/(features\/[^/]+|[^/]+)\//;

const withSlashes = (file) => file.replaceAll('\\', '/');

/** A package, a feature or a room. */
function folderOf(file) {
  const [, folder = 'other'] = withSlashes(file).match(PACKAGE) ?? withSlashes(file).match(ROOM) ?? [];
  return folder.replace(/\W+/g, '-');
}

const nameOf = (file) =>
  file.includes('node_modules') ? folderOf(file) : path.posix.basename(withSlashes(file)).split('.')[0];

function reach(modules, first, known = new Set()) {
  const found = new Set(known.has(first) ? [] : [first]);
  for (const file of found) for (const next of modules.get(file).needs) if (!known.has(next)) found.add(next);
  return found;
}

function inEvenParts(modules, files, name) {
  const total = [...files].reduce((sum, file) => sum + modules.get(file).size, 0);
  let before = 0;
  return [...files].sort().map((file) => {
    const part = Math.floor((before / total) * SIDE_BY_SIDE);
    before += modules.get(file).size;
    return [file, `${name}-${part + 1}`];
  });
}

/**
 * Gives each module one script. `modules` maps a file to its `size`, the files it `needs` and those it `imports` when
 * asked. The first screens get just what they need; what later ones share is packed by folder.
 */
function planScripts(modules, entries) {
  const start = new Set(entries.flatMap((entry) => [...reach(modules, entry)]));
  const targets = [...new Set([...modules.values()].flatMap(({ imports }) => imports))].sort();
  const needsOf = new Map(targets.map((target) => [target, reach(modules, target, start)]));
  const firsts = targets.filter((target) => [APP, SCANNER].includes(nameOf(target)));
  const app = new Set(firsts.flatMap((target) => [...needsOf.get(target)]));

  const scriptOf = new Map([...inEvenParts(modules, start, 'start'), ...inEvenParts(modules, app, APP)]);
  for (const file of modules.keys()) {
    const users = targets.filter((target) => needsOf.get(target).has(file)).map(nameOf);
    if (scriptOf.has(file) || !users.length) continue;
    const packed = users.length > 1 ? `shared-${folderOf(file)}` : users[0];
    scriptOf.set(file, users.includes(WAY_IN) ? WAY_IN : packed);
  }

  const scriptsOf = (files = []) => [...new Set([...files].map((file) => scriptOf.get(file)))].sort();
  return {
    scriptOf,
    start: scriptsOf(start),
    next: scriptsOf(app),
    imports: new Map(targets.map((target) => [target, scriptsOf(needsOf.get(target))])),
  };
}

module.exports = { planScripts };
