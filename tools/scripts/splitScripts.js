const assert = require('node:assert');
const { createHash } = require('node:crypto');
const path = require('node:path');
const { planScripts, LIBRARIES, START, APP } = require('./planScripts');

const FOLDER = '_expo/static/js/web';

function describe({ dependencies }) {
  const resolved = [...dependencies.values()].filter(({ absolutePath }) => absolutePath);
  const ofType = (type) =>
    resolved.flatMap(({ data, absolutePath }) => ((data.data.asyncType ?? null) === type ? absolutePath : []));
  return { needs: ofType(null), imports: ofType('async') };
}

/** A bundle is the module system, then its modules in the order of their ids, then the calls that start it. */
function takeApart({ source, metadata }, idOf) {
  const [, body, run] = source.match(/^([^]*?)((?:\n__r\(\d+\);)+)\s*$/);
  const [runtime, ...codes] = body.split(/\n(?=__d\(function)/);
  const files = metadata.modulePaths.toSorted((one, other) => idOf(one) - idOf(other));
  assert.equal(codes.length, files.length, 'The bundle has another form than `splitScripts` knows.');
  return { runtime, run, codeOf: new Map(files.map((file, place) => [file, codes[place]])) };
}

function script(name, source, metadata) {
  const hash = createHash('md5').update(source).digest('hex');
  return { type: 'js', filename: `${FOLDER}/${name}-${hash}.js`, originFilename: name, source, metadata };
}

/** Runs in the browser before all else. */
function registerScripts(addresses, imports, next) {
  const preload = { rel: 'preload', as: 'script', href: addresses[next] };
  globalThis.scriptsOfImport = (id) => imports[id]?.map((place) => addresses[place]);
  globalThis.document.head.append(Object.assign(globalThis.document.createElement('link'), preload));
}

/** `workers` are scripts of their own already, each with the `file` that it starts with. */
function split(bundle, workers, graph, idOf) {
  const { runtime, run, codeOf } = takeApart(bundle, idOf);
  const modules = new Map([...graph.dependencies].map(([file, module]) => [file, describe(module)]));
  const entries = [...codeOf.keys()].filter((file) => run.includes(`(${idOf(file)})`));
  const { scriptOf, imports } = planScripts(modules, entries);

  const names = [...new Set([LIBRARIES, START, ...scriptOf.values()])];
  const filesOf = (name) => [...codeOf.keys()].filter((file) => scriptOf.get(file) === name);
  const scripts = names.map((name) => {
    const codes = filesOf(name).map((file) => codeOf.get(file));
    return script(name, codes.join('\n'), { isAsync: ![LIBRARIES, START].includes(name) });
  });
  const [libraries, ...others] = scripts;
  const placesOf = (some) => some.map((name) => names.indexOf(name));
  const table = [
    [...scripts, ...workers].map(
      ({ filename }) => `${graph.transformOptions.customTransformOptions.baseUrl}/${filename}`,
    ),
    Object.fromEntries([
      ...[...imports].map(([file, needed]) => [idOf(file), placesOf(needed)]),
      ...workers.map(({ file }, index) => [idOf(file), [scripts.length + index]]),
    ]),
    names.indexOf(APP),
  ];
  return [
    script('runtime', `${runtime}\n(${registerScripts})(...${JSON.stringify(table)});`, {}),
    libraries,
    // With the script itself it would take longer.
    script('runLibraries', `${JSON.stringify(filesOf(LIBRARIES).map(idOf))}.forEach((id) => __r(id));`, {}),
    ...others,
    script('run', run, {}),
  ];
}

/**
 * Cuts the browser build into scripts. The bundler's own way puts whatever two screens share into one script that every
 * start has to read; here a screen fetches only what it needs.
 */
function splitScripts(serialize) {
  return Object.assign(async (entry, preModules, graph, options) => {
    const { exporting, splitChunks, includeSourceMaps } = options.serializerOptions ?? {};
    const { platform } = graph.transformOptions;
    // A source map describes a script as the bundler made it.
    if (platform !== 'web' || !exporting || !splitChunks || includeSourceMaps) {
      return serialize(entry, preModules, graph, options);
    }
    const serializerOptions = { ...options.serializerOptions, splitChunks: false };
    const { artifacts, assets } = await serialize(entry, preModules, graph, { ...options, serializerOptions });
    const idOf = (file) => options.createModuleId(file, { platform, environment: 'client' });
    const isBundle = ({ type, metadata }) => type === 'js' && !metadata.isAsync;
    const workers = artifacts
      .filter(({ type, metadata }) => type === 'js' && metadata.isAsync)
      .map(({ filename, originFilename }) => ({ filename, file: path.join(options.projectRoot, originFilename) }));
    const cut = (artifact) => (isBundle(artifact) ? split(artifact, workers, graph, idOf) : artifact);
    return { assets, artifacts: artifacts.flatMap(cut) };
  }, serialize);
}

module.exports = { splitScripts };
