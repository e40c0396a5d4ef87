import type { TextDescriptor } from './descriptorTree';

export type TextValues = { readonly [name: string]: string | number | null | undefined };

export type Language = {
  /** Such as "sv". */
  locale: string;
  formatMessage: (descriptor: TextDescriptor, values?: TextValues) => string;
};

/** The texts of all languages that were formatted with values, cut into words and names of placeholders by turns. */
export const cache = new Map<string, string[]>();

function piecesOf(text: string) {
  if (!cache.has(text)) cache.set(text, text.split(/{(\w+)}/));
  return cache.get(text)!;
}

/** A placeholder that has no value at all stays as it is, so that the gap gets noticed. */
const fill = (text: string, values: TextValues) =>
  piecesOf(text)
    .map((piece, place) => (place % 2 === 0 ? piece : piece in values ? (values[piece] ?? '') : `{${piece}}`))
    .join('');

/** Speaks a catalog, and English where that lacks a text. */
export const createLanguage = (locale: string, catalog: Readonly<Record<string, string | undefined>>): Language => ({
  locale,
  formatMessage({ id, defaultMessage }, values) {
    const text = catalog[id] || defaultMessage;
    return values ? fill(text, values) : text;
  },
});
