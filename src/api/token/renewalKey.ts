import { createUUID } from '#/core/text/createUUID';
import { deviceStore } from '#/platform/keyValueStore';
import { hashOf, writeText } from '../lostAnswers/stored';

/** All keys are made of this secret, which stays here. */
const STORED_UNDER = 'api/renewal';

/**
 * The same for the same token: a service that has ended it by then gives the same new one again. So whoever still has an
 * old one stays signed in: the answer got lost, the keychain couldn't be written, or a browser's other tab was first, and
 * has had it renewed again and again.
 */
export function renewalKeyOf(token = ''): string {
  const secret = deviceStore.get(STORED_UNDER) ?? createUUID();
  writeText(STORED_UNDER, secret);
  return hashOf(secret, token);
}

/** The renewal has left the token as it was, so the next one is another request. */
export const settleRenewal = () => deviceStore.delete(STORED_UNDER);
