import assert from 'node:assert/strict';
import { test } from 'node:test';
import { APP as WITH_APP, LIBRARIES, planScripts, START } from './planScripts.js';

const ENTRY = 'src/index.ts';
const APP = 'src/app/GuardedApp.tsx';
const SCANNER = 'src/features/scanner/Scanner.tsx';
const WELCOME = 'src/features/onboarding/OnboardingCarousal.tsx';
const SHOP = 'src/features/shop/Shop.tsx';
const CART = 'src/features/shop/Cart.tsx';
const STORE = 'src/app/store.ts';
const BUTTON = 'src/ui/Button.tsx';
const INPUT = 'src/ui/Input.tsx';
const LIST = 'src/ui/List.tsx';
const LOGO = 'src/ui/Logo.tsx';
const REACT = 'node_modules/react/index.js';
const VIEWS = 'node_modules/react-native-web/dist/index.js';
const FONTS = 'src/ui/fonts.ts';
const MAPS = 'node_modules/@maps/core/src/ui/index.js';

const GRAPH = {
  [ENTRY]: { needs: [STORE], imports: [APP] },
  [STORE]: { needs: [ENTRY, REACT, VIEWS] },
  [VIEWS]: { needs: [REACT, FONTS] },
  [APP]: { needs: [STORE, BUTTON], imports: [SCANNER, WELCOME, SHOP, CART] },
  [SCANNER]: { needs: [BUTTON, INPUT] },
  [WELCOME]: { needs: [INPUT, LOGO] },
  [SHOP]: { needs: [STORE, BUTTON, LIST, MAPS] },
  [CART]: { needs: [INPUT, LIST, MAPS] },
  [BUTTON]: {},
  [INPUT]: {},
  [LIST]: {},
  [LOGO]: {},
  [REACT]: {},
  [FONTS]: {},
  [MAPS]: {},
};

for (const [system, at] of Object.entries({
  POSIX: (file) => `/src/tobrin/${file}`,
  Windows: (file) => `C:\\src\\tobrin\\${file.replaceAll('/', '\\')}`,
})) {
  const modules = Object.entries(GRAPH).map(([file, { needs = [], imports = [] }]) => [
    at(file),
    { needs: needs.map(at), imports: imports.map(at) },
  ]);
  const { scriptOf, imports } = planScripts(new Map(modules), [at(ENTRY)]);
  const filesIn = (scripts) => new Set(Object.keys(GRAPH).filter((file) => scripts.includes(scriptOf.get(at(file)))));

  test(`the start and the first screens get just what they need (${system})`, () => {
    const ownOf = (target) => filesIn(imports.get(at(target)).filter((script) => script !== WITH_APP));
    assert.deepEqual(filesIn([LIBRARIES]), new Set([REACT]));
    assert.deepEqual(filesIn([START]), new Set([ENTRY, STORE, VIEWS, FONTS]));
    assert.deepEqual(filesIn([WITH_APP]), new Set([APP, BUTTON, INPUT]));
    assert.deepEqual(ownOf(APP), new Set());
    assert.deepEqual(ownOf(SCANNER), new Set([SCANNER]));
    assert.deepEqual(ownOf(WELCOME), new Set([WELCOME, LOGO]));
  });

  test(`a later screen gets all that it needs, and what it shares by package or room (${system})`, () => {
    assert.deepEqual(imports.get(at(CART)), ['Cart', scriptOf.get(at(INPUT)), 'shared-maps-core', 'shared-ui']);
    assert.deepEqual(imports.get(at(SHOP)), [scriptOf.get(at(BUTTON)), 'Shop', 'shared-maps-core', 'shared-ui']);
  });
}
