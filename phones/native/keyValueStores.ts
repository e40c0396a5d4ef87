import type { PartContext } from '.';

/** The texts of the app's key-value stores, by the store's name. */
export type Stores = Record<string, Record<string, string>>;

const storeOn = (texts: Record<string, string>) => ({
  getString: (key: string) => texts[key],
  set: (key: string, text: string) => void (texts[key] = text),
  remove: (key: string) => delete texts[key],
  checkContentChanged: () => undefined,
});

/** One that was opened while its file couldn't be read. It stays like that until the app ends. */
const deadStore = () => ({
  ...storeOn({}),
  set(key: string) {
    throw new Error(`Failed to set value for key "${key}"!`);
  },
});

/** The native half of the app's key-value stores, which comes as the global `NitroModulesProxy`. */
export function createKeyValueStores({ app, phone }: PartContext) {
  const opened: Record<string, object> = {};
  const open = (id: string) => (phone.isLocked ? deadStore() : storeOn((phone.stores[id] ??= {})));
  const factory = {
    defaultMMKVInstanceId: 'default',
    initializeMMKV: () => undefined,
    createMMKV: ({ id }: { id: string }) => (opened[id] ??= open(id)),
  };
  const directories = { getBaseDirectory: () => '/data', getAppGroupDirectory: () => undefined };
  const createHybridObject = (name: string) => (name === 'MMKVFactory' ? factory : directories);
  return { modules: { NitroModules: { install: () => void (app.NitroModulesProxy = { createHybridObject }) } } };
}
