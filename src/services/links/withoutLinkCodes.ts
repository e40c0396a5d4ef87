import { isRecord } from '#/core/data/isRecord';
import { paramsOf } from './readLink';

/** These links carry a code that serves whoever holds it. */
const CODE_KINDS = ['recover-password', 'verify-email', 'gift', 'group', 'shoppingList'];
const CODE_FIELDS = ['code', 'params'];

const CODE_LINK = new RegExp(`(${CODE_KINDS.join('|')})(/|%2F)?([?&#]|%3F|%26|$)`, 'i');
const QUERY = /([?&]|%3F|%26|\b(code|params)(=|%3D)).*/is;

function kindOf(text: string): unknown {
  try {
    return paramsOf(text).tobrin_type;
  } catch {
    return undefined;
  }
}

const isCodeLink = (text: string) => CODE_LINK.test(text) || CODE_KINDS.includes(kindOf(text) as string);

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
