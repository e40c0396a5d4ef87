import { getValueFromPath } from './getValueFromPath';
import { isRecord } from './isRecord';

/** Writes into `object` itself and gives the value; null when a record on the way is missing, so nothing is written. */
export function setValueOnPath<Value>(object: unknown, path: string, value: Value): Value | null {
  const split = path.lastIndexOf('.');
  const parent = split < 0 ? object : getValueFromPath(object, path.slice(0, split));
  if (!isRecord(parent)) return null;
  parent[path.slice(split + 1)] = value;
  return value;
}
