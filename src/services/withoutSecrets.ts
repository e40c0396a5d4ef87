import { isRecord } from '#/core/data/isRecord';

const SECRET = /password|token|secret|^(pass|pw|authorization)$/i;

/** Whether a field of this name would let its reader speak for the user. */
export const isSecret = (field: string) => SECRET.test(field);

const isPlain = (value: unknown): value is Record<string, unknown> =>
  isRecord(value) && [Object.prototype, null].includes(Object.getPrototypeOf(value));

/** A copy without secret fields, at any depth. */
export function withoutSecrets<Value>(value: Value): Value {
  if (Array.isArray(value)) return value.map(withoutSecrets) as Value;
  if (!isPlain(value)) return value;
  const kept = Object.entries(value).filter(([field]) => !isSecret(field));
  return Object.fromEntries(kept.map(([field, inner]) => [field, withoutSecrets(inner)])) as Value;
}
