import { createHmac } from 'node:crypto';

/** Guards nothing of value, for every account here is made up; fixed, so that a sign-in outlives a restart. */
const SANDBOX_KEY = 'sandbox';

const HEADER = encode({ alg: 'HS256', typ: 'JWT' });

function encode(content: object): string {
  return Buffer.from(JSON.stringify(content)).toString('base64url');
}

const signature = (signed: string, key: string) => createHmac('sha256', key).update(signed).digest('base64url');

/** A record as a signed web token, the form of access tokens and of answers about money. */
export function sign(content: object, key = SANDBOX_KEY): string {
  const signed = `${HEADER}.${encode(content)}`;
  return `${signed}.${signature(signed, key)}`;
}

/** The record inside a token, or null when the token was not signed with the key. */
export function readSigned(token: string, key = SANDBOX_KEY): Record<string, unknown> | null {
  const [header, content, given] = token.split('.');
  if (!header || !content || given !== signature(`${header}.${content}`, key)) return null;
  return JSON.parse(Buffer.from(content, 'base64url').toString());
}
