import { createUUID } from '#/core/text/createUUID';
import { deviceStore } from '#/platform/keyValueStore';
import { hashOf, writeText } from '../lostAnswers/stored';

const STORED_UNDER = 'api/renewal';

/**
 * The same until the token's renewal is answered, also after the app was ended: a service that has ended the old token by
 * then gives the same new one again.
 */
export function renewalKeyOf(token = ''): string {
  const name = hashOf(token);
  const [lastName, lastKey] = deviceStore.get(STORED_UNDER)?.split(' ') ?? [];
  if (lastKey && lastName === name) return lastKey;
  const key = createUUID();
  writeText(STORED_UNDER, `${name} ${key}`);
  return key;
}

/** The next renewal is another request, also should the token have stayed the same. */
export const settleRenewal = () => deviceStore.delete(STORED_UNDER);
