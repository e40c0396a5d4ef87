/** Field values by content. An emptied field is the same as one that never held anything. */
export const isSameValue = (a: unknown, b: unknown): boolean =>
  a === b || JSON.stringify(a ?? '') === JSON.stringify(b ?? '');
