/**
 * A decoded message as plain records. The runtime gives messages a prototype of their own, and records with one are
 * left alone by the store's drafts: a step that changes them would change nothing.
 */
export function toPlainRecord<Value>(value: Value): Value {
  if (Array.isArray(value)) return value.map(toPlainRecord) as Value;
  if (typeof value !== 'object' || value === null || value instanceof Uint8Array) return value;
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, toPlainRecord(part)])) as Value;
}
