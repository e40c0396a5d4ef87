/** Cuts a text into pieces of `size` characters; the last one may be shorter. */
export const createChunks = (text: unknown, size: number): string[] =>
  typeof text === 'string'
    ? Array.from({ length: Math.ceil(text.length / size) }, (_, index) => text.slice(index * size, (index + 1) * size))
    : [];
