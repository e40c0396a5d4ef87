import { decode } from '#/core/money/transactionToken';
import { withoutNulls } from '../rest/withoutNulls';
import { coerceTypes } from './coerceTypes';

/** What the service has signed, as sound as what it sends openly. The signature is for the service itself. */
export function decodeUnverified<Content>(token: string): Content {
  const { payload } = decode(token);
  if (!payload) throw new TypeError('The signed text holds no record');
  return coerceTypes(withoutNulls(payload)) as Content;
}
