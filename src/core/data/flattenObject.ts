import { isRecord } from './isRecord';

type Plain = number | boolean | string;

/** Every number, boolean and text at any depth under its own key. Of two with the same key the later one stays. */
export function flattenObject(record: object): Record<string, Plain> {
  const flat: Record<string, Plain> = {};
  for (const [key, value] of Object.entries(record)) {
    if (isRecord(value)) Object.assign(flat, flattenObject(value));
    else if (['number', 'boolean', 'string'].includes(typeof value)) flat[key] = value;
  }
  return flat;
}
