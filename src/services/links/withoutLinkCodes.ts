import { isRecord } from '#/core/data/isRecord';
import { isSecret } from '../withoutSecrets';
import { paramsOf } from './readLink';

/** These links carry a code that serves whoever holds it: as the user whom it was sent to, or as a guest. */
const SECRET_KINDS = ['recover-password', 'verify-email', 'gift'];
const CODE_KINDS = [...SECRET_KINDS, 'group', 'shoppingList'];
const CODE_FIELDS = ['code', 'params'];

const QUERY = /([?&]|%3F|%26|\b(code|params)(=|%3D)).*/is;

function kindOf(text: string): unknown {
  try {
    return paramsOf(text).tobrin_type;
  } catch {
    return undefined;
  }
}

function isOfKind(kinds: string[]) {
  const link = new RegExp(`(${kinds.join('|')})(/|%2F)?([?&#]|%3F|%26|$)`, 'i');
  return (text: string) => link.test(text) || kinds.includes(kindOf(text) as string);
}
const isCodeLink = isOfKind(CODE_KINDS);
const isSentToUser = isOfKind(SECRET_KINDS);

/** Not to be kept where others could read it. */
export const isSecretLink = (text: string) => isSentToUser(text) || isSecret(text);

function hasCode(value: unknown): boolean {
  if (typeof value === 'string') return isCodeLink(value);
  return isRecord(value) && Object.values(value).some(hasCode);
}

function strip(value: unknown): unknown {
  if (typeof value === 'string') return value.replace(QUERY, '');
  if (Array.isArray(value)) return value.map(strip);
  if (!isRecord(value)) return value;
  const told = Object.entries(value).filter(([field]) => !CODE_FIELDS.includes(field));
  return Object.fromEntries(told.map(([field, inner]) => [field, strip(inner)]));
}

/** What may be reported of a link, or of a message with links in it: no such code leaves the app. */
export const withoutLinkCodes = <Value>(value: Value): Value => (hasCode(value) ? (strip(value) as Value) : value);
