import { AppConfig } from '#/core/config/AppConfig';
import { cleanJSONFromSpecialSymbols } from '#/core/text/cleanJSONFromSpecialSymbols';
import { keychain } from '#/platform/keychain';
import { deviceStore } from '#/platform/keyValueStore';

const SERVICE = `${AppConfig.name}/authorizationToken`;
const account = `${AppConfig.name}/username`;

let last = Promise.resolve();

const write = (password: string) => keychain.write(SERVICE, { account, password });

/** The stored record's text. Older versions kept it in the key-value store, which is still read. */
export async function getToken(): Promise<string | undefined> {
  await last.catch(() => {});
  const credentials = await keychain.read(SERVICE).catch(() => null);
  return credentials?.password || deviceStore.get(SERVICE);
}

export async function getAccessToken(): Promise<string | null | undefined> {
  const text = await getToken();
  if (!text) return undefined;
  try {
    return (JSON.parse(cleanJSONFromSpecialSymbols(text)) as { accessToken?: string }).accessToken;
  } catch {
    return null;
  }
}

async function store(text: string): Promise<void> {
  if (text) {
    // A keychain that refuses costs the user a sign-in at the next start, not the session.
    await write(cleanJSONFromSpecialSymbols(text)).catch(() => {});
    return;
  }
  deviceStore.delete(SERVICE);
  await keychain.delete(SERVICE).catch(() => write('').catch(() => {}));
}

/** Stores the record, one after the other; the empty text removes it from every place that it may be read from. */
export const saveToken = (text: string): Promise<void> => (last = last.catch(() => {}).then(() => store(text)));
