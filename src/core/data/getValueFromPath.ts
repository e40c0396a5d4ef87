import { isRecord } from './isRecord';

/**
 * Follows a dotted path such as "body.result.0.id". Null when something on the way is no record, undefined when only
 * the last field is missing.
 */
export function getValueFromPath<Value = unknown>(object: unknown, path?: string): Value | null | undefined {
  if (path === undefined) return null;
  let value = object;
  for (const key of path.split('.')) {
    if (!isRecord(value)) return null;
    value = value[key];
  }
  return value as Value | undefined;
}
