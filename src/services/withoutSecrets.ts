import { isRecord } from '#/core/utils/isRecord';

const SECRET_FIELDS = ['password', 'pass', 'pw', 'accessToken', 'token', 'authorization'];

const isPlain = (value: unknown): value is Record<string, unknown> =>
  isRecord(value) && [Object.prototype, null].includes(Object.getPrototypeOf(value));

/** A copy without the fields that would let its reader sign in as the user, at any depth. */
export function withoutSecrets<Value>(value: Value): Value {
  if (Array.isArray(value)) return value.map(withoutSecrets) as Value;
  if (!isPlain(value)) return value;
  const kept = Object.entries(value).filter(([field]) => !SECRET_FIELDS.includes(field));
  return Object.fromEntries(kept.map(([field, inner]) => [field, withoutSecrets(inner)])) as Value;
}
