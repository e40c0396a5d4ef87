/** Control characters but tab and line breaks, and U+007F to U+00FF, so letters like "å" too. */
const SPECIAL_SYMBOLS = /[\u0000-\u0008\u000B\u000C\u000E-\u001F\u007F-\u00FF]/g;

export const cleanJSONFromSpecialSymbols = <Text extends string | null | undefined>(text: Text): Text =>
  (text && text.replace(SPECIAL_SYMBOLS, '')) as Text;
