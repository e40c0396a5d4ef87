/* global __loadBundleAsync */
const expoRequire = require('expo/internal/async-require-module');

/** What `import()` compiles to. In a browser build it first fetches the scripts that `splitScripts` has listed. */
function asyncRequire(id, paths, name) {
  const scripts = globalThis.scriptsOfImport?.(id);
  if (!scripts) return expoRequire(id, paths, name);
  return Promise.all(scripts.map((script) => __loadBundleAsync(script))).then(() => expoRequire(id, paths, name));
}

/** What a worker's address compiles to. */
const unstable_resolve = (id, paths) => {
  const [script] = globalThis.scriptsOfImport?.(id) ?? [];
  return script ?? expoRequire.unstable_resolve(id, paths);
};

module.exports = Object.assign(asyncRequire, expoRequire, { unstable_resolve });
