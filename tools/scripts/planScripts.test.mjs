import assert from 'node:assert/strict';
import { test } from 'node:test';
import { planScripts } from './planScripts.js';

const ENTRY = 'src/index.ts';
const APP = 'src/app/GuardedApp.tsx';
const SCANNER = 'src/features/scanner/Scanner.tsx';
const AUTH = 'src/navigation/authScreens.ts';
const SHOP = 'src/features/shop/Shop.tsx';
const CART = 'src/features/shop/Cart.tsx';
const STORE = 'src/app/store.ts';
const BUTTON = 'src/ui/Button.tsx';
const INPUT = 'src/ui/Input.tsx';
const LIST = 'src/ui/List.tsx';
const MAPS = 'node_modules/@maps/core/src/ui/index.js';

const GRAPH = {
  [ENTRY]: { needs: [STORE], imports: [APP] },
  [STORE]: { needs: [ENTRY] },
  [APP]: { needs: [STORE, BUTTON], imports: [SCANNER, AUTH, SHOP, CART] },
  [SCANNER]: { needs: [BUTTON, INPUT] },
  [AUTH]: { needs: [INPUT] },
  [SHOP]: { needs: [STORE, BUTTON, LIST, MAPS] },
  [CART]: { needs: [INPUT, LIST, MAPS] },
  [BUTTON]: {},
  [INPUT]: {},
  [LIST]: {},
  [MAPS]: {},
};

for (const [system, at] of Object.entries({
  POSIX: (file) => `/src/tobrin/${file}`,
  Windows: (file) => `C:\\src\\tobrin\\${file.replaceAll('/', '\\')}`,
})) {
  const modules = Object.entries(GRAPH).map(([file, { needs = [], imports = [] }]) => [
    at(file),
    { size: 100, needs: needs.map(at), imports: imports.map(at) },
  ]);
  const { scriptOf, start, next, imports } = planScripts(new Map(modules), [at(ENTRY)]);
  const filesIn = (scripts) => new Set(Object.keys(GRAPH).filter((file) => scripts.includes(scriptOf.get(at(file)))));

  test(`the start and the first screens get just what they need (${system})`, () => {
    assert.deepEqual(filesIn(start), new Set([ENTRY, STORE]));
    assert.deepEqual(filesIn(next), new Set([APP, BUTTON, SCANNER, INPUT]));
    assert.deepEqual(filesIn(imports.get(at(AUTH)).filter((script) => !next.includes(script))), new Set([AUTH]));
  });

  test(`a later screen gets all that it needs, and what it shares by package or room (${system})`, () => {
    assert.deepEqual(imports.get(at(CART)), ['Cart', scriptOf.get(at(INPUT)), 'shared-maps-core', 'shared-ui']);
    assert.deepEqual(imports.get(at(SHOP)), [scriptOf.get(at(BUTTON)), 'Shop', 'shared-maps-core', 'shared-ui']);
  });
}
