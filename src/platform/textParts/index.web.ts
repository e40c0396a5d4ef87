import type * as Face from './types';

/**
 * A browser that translates the page puts elements of its own in the place of strings. React bears that where a string
 * is all that an element holds. Beside others it looks for its old one: the new text never shows, or the app crashes.
 */
export const TextPart: Face.TextPart = 'span';
