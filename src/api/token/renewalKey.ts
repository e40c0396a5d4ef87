import { createUUID } from '#/core/text/createUUID';
import { deviceStore } from '#/platform/keyValueStore';
import { hashOf, writeText } from '../lostAnswers/stored';

const STORED_UNDER = 'api/renewal';

/**
 * The same for the same token: a service that has ended it by then gives the same new one again. So whoever still has the
 * old one stays signed in: the answer got lost, the keychain couldn't be written, or another tab was first.
 */
export function renewalKeyOf(token = ''): string {
  const name = hashOf(token);
  const [lastName, lastKey] = deviceStore.get(STORED_UNDER)?.split(' ') ?? [];
  if (lastKey && lastName === name) return lastKey;
  const key = createUUID();
  writeText(STORED_UNDER, `${name} ${key}`);
  return key;
}

/** The renewal has left the token as it was, so the next one is another request. */
export const settleRenewal = () => deviceStore.delete(STORED_UNDER);
