import { isValidElement, type ComponentType, type ReactElement } from 'react';
import { isRecord } from '../data/isRecord';

export const isString = (value: unknown): value is string => typeof value === 'string';

export const isElement = (value: unknown): value is ReactElement => isValidElement(value);

/** A function or class component. Memoised and ref-forwarding ones are objects. */
export const isComponent = (value: unknown): value is ComponentType => typeof value === 'function';

export const isWrappedComponent = (value: unknown): value is ComponentType =>
  isRecord(value) && '$$typeof' in value && !isElement(value);
