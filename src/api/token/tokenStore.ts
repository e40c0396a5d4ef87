import { AppConfig } from '#/core/config/AppConfig';
import { cleanJSONFromSpecialSymbols } from '#/core/text/cleanJSONFromSpecialSymbols';
import { retryPauses } from '#/core/workflow/retryPauses';
import { keychain } from '#/platform/keychain';
import { deviceStore } from '#/platform/keyValueStore';
import { reportingOnce } from '#/services/crashReports/reportingOnce';

const SERVICE = `${AppConfig.name}/authorizationToken`;
const account = `${AppConfig.name}/username`;

let last = Promise.resolve();

const report = reportingOnce();

const write = (password: string) => keychain.write(SERVICE, { account, password });

/**
 * The stored record's text. Without an entry in the keychain, the key-value store may have it. A keychain that can't be
 * read now, because it is busy or the phone was just unlocked, isn't an empty one: whoever needs to know tries again.
 */
export async function getToken(tries = 1): Promise<string | undefined> {
  await last.catch(() => {});
  const pauses = retryPauses();
  for (let left = tries - 1; ; left--) {
    const credentials = await keychain.read(SERVICE).catch(() => undefined);
    const text = credentials?.password || deviceStore.get(SERVICE);
    if (text || credentials !== undefined || left <= 0) return text;
    await new Promise((resolve) => setTimeout(resolve, pauses.next().value));
  }
}

/** Nothing when nothing is stored, null when there is no token in it. */
export async function getAccessToken(tries?: number): Promise<string | null | undefined> {
  const text = cleanJSONFromSpecialSymbols(await getToken(tries));
  if (!text) return undefined;
  try {
    return (JSON.parse(text) as { accessToken?: string }).accessToken ?? null;
  } catch {
    return null;
  }
}

async function store(text: string): Promise<void> {
  if (text) {
    // A keychain that refuses costs the user a sign-in at the next start, not the session.
    await write(cleanJSONFromSpecialSymbols(text)).catch(report);
    return;
  }
  deviceStore.delete(SERVICE);
  await keychain.delete(SERVICE).catch(() => write('').catch(() => {}));
}

/** Stores the record, one after the other; the empty text removes it from every place that it may be read from. */
export const saveToken = (text: string): Promise<void> => (last = last.catch(() => {}).then(() => store(text)));
