import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { jwtDecode } from 'jwt-decode';
import { AppConfig } from '../config/AppConfig';
import type { MarketEntry } from '../config/markets';
import { isRecord } from '../data/isRecord';

type Json = Record<string, unknown>;

const toBase64url = (bytes: Uint8Array) =>
  btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');

/** JSON would write them as null, and the server would get a payment without its amount. */
function refuseMissingNumbers(name: string, value: unknown) {
  if (typeof value === 'number' && !Number.isFinite(value)) throw new TypeError(`Transaction without "${name}"`);
  return value;
}

const HEADER = toBase64url(utf8ToBytes(JSON.stringify({ alg: 'HS256', typ: 'JWT' })));

/** The key that a market's transactions are signed with. */
export const getSigningKey = ({ client_secret }: Partial<MarketEntry>): string =>
  client_secret || AppConfig.CLIENT_SECRET;

/** Signs a transaction as a JSON web token. Throws without a key, and when an amount in it is no number. */
export function encode(payload: object, key: string): string {
  if (!key) throw new Error('This build has no key to sign payments with');
  const signed = `${HEADER}.${toBase64url(utf8ToBytes(JSON.stringify(payload, refuseMissingNumbers)))}`;
  return `${signed}.${toBase64url(hmac(sha256, utf8ToBytes(key), utf8ToBytes(signed)))}`;
}

function readPart(token: unknown, header: boolean): Json | null {
  try {
    const part: unknown = jwtDecode(String(token), { header });
    return isRecord(part) ? part : null;
  } catch {
    return null;
  }
}

/** Reads a token of the server without checking its signature. A part that can't be read is null. */
export const decode = (token: unknown) => ({ header: readPart(token, true), payload: readPart(token, false) });
