import { deviceStore } from '#/platform/keyValueStore';
import { AppConfig } from './config/AppConfig';

const PREFIX = `${AppConfig.name}/`;

export const getItem = async (key: string) => deviceStore.get(PREFIX + key) ?? null;
export const saveItem = async (key: string, text: string) => deviceStore.set(PREFIX + key, text);
export const removeItem = async (key: string) => deviceStore.delete(PREFIX + key);

export const saveItemJson = async (key: string, value: unknown) => saveItem(key, JSON.stringify(value));

/** Never fails: what can't be read is null, like what isn't there. */
export const getItemJson = (key: string): Promise<unknown> =>
  getItem(key)
    .then((text) => JSON.parse(text ?? 'null'))
    .catch(() => null);
