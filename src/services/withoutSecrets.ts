import { isRecord } from '#/core/data/isRecord';

/** What is kept from outside services, by the name of its field. */
const KEPT_OUT = {
  /** They let their reader speak for the user, and leave in no event or report. */
  secrets: [/password|token|secret|^(pass|pw|authorization)$/i],
  /** An event may name one on purpose; what is reported unseen, as a route's parameters are, goes without them. */
  private: [
    /^(?!(country|currency|language|locale|postal|error|status|bar)_?code$).*code$/i,
    /^(img|image|photo|picture|file)s?$|base64|^(image|photo|file)_?(uri|path|data|source)$/i,
    /^receipt(s|_?data)?$|^scans$|^(transaction|recipient|bankAccount)Data$|^contactDetails$/i,
    /^target$|account$|^account_?(number|clearing|email)|clearing|iban/i,
  ],
  /** The user's own, which their profile in the product analytics leaves out, too. A crash report may name them. */
  addresses: [/^(email|phone|number)$/i],
};

/** A picture or document from the phone, whatever its field is called. */
const isOwnFile = (value: unknown) => typeof value === 'string' && /^(data|blob|file|content):/.test(value);

/** A picker's route holds its form's `value`; the recipient's is another user's address. */
const isRecipient = (field: string, value: unknown) =>
  field === 'value' && typeof value === 'string' && value.includes('@');

const isPlain = (value: unknown): value is Record<string, unknown> =>
  isRecord(value) && [Object.prototype, null].includes(Object.getPrototypeOf(value));

const without = (isKeptOut: (field: string, value: unknown) => boolean) =>
  function copy<Value>(value: Value): Value {
    if (Array.isArray(value)) return value.map(copy) as Value;
    if (!isPlain(value)) return value;
    const kept = Object.entries(value).filter(([field, inner]) => !isKeptOut(field, inner));
    return Object.fromEntries(kept.map(([field, inner]) => [field, copy(inner)])) as Value;
  };

const isAmong = (names: RegExp[], field: string) => names.some((name) => name.test(field));

export const isSecret = (field: string) => isAmong(KEPT_OUT.secrets, field);

/** A copy without secret fields, at any depth. */
export const withoutSecrets = without(isSecret);

const PRODUCT_CODE = /^\d*$/;

/** The texts that the camera has read and that are no product's number. */
function foreignCodesIn(value: unknown): unknown[] {
  if (Array.isArray(value)) return value.flatMap(foreignCodesIn);
  if (!isPlain(value)) return [];
  const { code, code_type } = value;
  const isForeign = code_type && typeof code === 'string' && !PRODUCT_CODE.test(code);
  return [...(isForeign ? [code] : []), ...Object.values(value).flatMap(foreignCodesIn)];
}

/** A QR code may hold anything, a password too. The copy lacks its text, under whatever name the service repeats it. */
export function withoutForeignCodes<Value>(value: Value): Value {
  const codes = foreignCodesIn(value);
  return codes.length ? without((_field, inner) => codes.includes(inner))(value) : value;
}

const isPrivate = (field: string, value: unknown) =>
  isAmong([...KEPT_OUT.secrets, ...KEPT_OUT.private], field) ||
  isOwnFile(value) ||
  isRecipient(field, value) ||
  typeof value === 'function';

/** A copy without secrets, codes, pictures, receipts, payout accounts, recipients and functions, at any depth. */
export const withoutPrivateData = without(isPrivate);

/** The same without the user's own addresses. */
export const withoutPrivateDataAndAddresses = without(
  (field, value) => isPrivate(field, value) || isAmong(KEPT_OUT.addresses, field),
);
