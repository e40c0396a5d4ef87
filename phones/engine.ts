import { setFlagsFromString } from 'node:v8';
import vm from 'node:vm';

// Otherwise an ended app outlasts several collections of garbage, with all that it holds.
setFlagsFromString('--retain-maps-for-n-gc=0');

/** What Node's engines have and the phone's lacks. */
const LACKING = {
  globalThis: [
    'console',
    'WebAssembly',
    'SharedArrayBuffer',
    'Atomics',
    'FinalizationRegistry',
    'Iterator',
    'Temporal',
  ],
  Intl: ['PluralRules', 'RelativeTimeFormat', 'ListFormat', 'Locale', 'DisplayNames', 'Segmenter', 'supportedValuesOf'],
  Array: ['fromAsync'],
  'Array.prototype': ['toSorted'],
  'ArrayBuffer.prototype': ['resize'],
  Map: ['groupBy'],
  Object: ['groupBy'],
  Promise: ['try', 'withResolvers'],
  'Set.prototype': [
    'difference',
    'intersection',
    'isDisjointFrom',
    'isSubsetOf',
    'isSupersetOf',
    'symmetricDifference',
    'union',
  ],
  'Object.getPrototypeOf(Object.getPrototypeOf([].values()))': [
    'drop',
    'every',
    'filter',
    'find',
    'flatMap',
    'forEach',
    'map',
    'reduce',
    'some',
    'take',
    'toArray',
  ],
};

/** What the phone's engine has beside the language. */
const OWN = `
  globalThis.TextEncoder = class {
    encode = (text) => Uint8Array.from(unescape(encodeURIComponent(text)), (letter) => letter.charCodeAt(0));
  };
  globalThis.HermesInternal = {
    hasPromise: () => true,
    enablePromiseRejectionTracker: () => undefined,
    getRuntimeProperties: () => ({}),
  };`;

/** A bare JavaScript engine that knows no more than the phone's. */
export function createEngine() {
  const context = vm.createContext({ atob, btoa });
  const evaluate = (code: string) => vm.runInContext(code, context);
  for (const [owner, names] of Object.entries(LACKING)) {
    for (const name of names) evaluate(`delete ${owner}.${name}`);
  }
  evaluate(OWN);
  return { globals: evaluate('globalThis'), run: (script: vm.Script) => script.runInContext(context) };
}
