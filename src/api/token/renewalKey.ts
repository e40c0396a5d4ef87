import { createUUID } from '#/core/text/createUUID';
import { deviceStore } from '#/platform/keyValueStore';
import { hashOf, load, writeText } from '../lostAnswers/stored';

const STORED_UNDER = 'api/renewal';

/** So many renewals may a browser's tab sleep through. */
const MOST = 20;

/**
 * The same for the same token: a service that has ended it by then gives the same new one again. So whoever still has the
 * old one stays signed in: the answer got lost, the keychain couldn't be written, or another tab was first.
 */
export function renewalKeyOf(token = ''): string {
  const name = hashOf(token);
  const keys = load<string>(STORED_UNDER);
  const known = keys.find(([one]) => one === name);
  if (known) return known[1];
  const key = createUUID();
  writeText(STORED_UNDER, JSON.stringify(Object.fromEntries([...keys, [name, key]].slice(-MOST))));
  return key;
}

/** The renewal has left the token as it was, so the next one is another request. */
export const settleRenewal = () => deviceStore.delete(STORED_UNDER);
