import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { AppConfig } from '#/core/config/AppConfig';

/**
 * Proves to the chat who the user is; undefined where the build has no secret. Whoever has the secret can read
 * everybody's chat, so the server should make the hash: this function alone has to change for that.
 */
export async function createUserHash(userId: string): Promise<string | undefined> {
  const secret = AppConfig.INTERCOM_SECRET;
  return secret ? bytesToHex(hmac(sha256, utf8ToBytes(secret), utf8ToBytes(userId))) : undefined;
}
