import { Children, isValidElement } from 'react';
import type { TextParts } from './types';

/**
 * A browser that translates the page puts elements of its own in the place of strings. React sets the only string of an
 * element anew, but looks for one beside others, or in a list, and crashes if it is gone.
 */
export const textParts: TextParts = (children) => {
  const parts = Children.toArray(children);
  if (!parts.some(isValidElement)) return parts.length > 1 ? parts.join('') : parts[0];
  return Children.map(children, (part) => (part == null || isValidElement(part) ? part : <span>{part}</span>));
};
