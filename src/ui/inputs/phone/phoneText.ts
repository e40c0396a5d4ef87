import { parsePhoneNumberFromString } from 'libphonenumber-js';

export { normalizeNumberPlus } from '#/core/phone/parsePhoneNumber';

/** Reads the text as it is: without a "+" it is no international number. */
export function parsePhoneNumber(text: string) {
  const phone = parsePhoneNumberFromString(text);
  return { countryName: phone?.country, countryCode: phone?.countryCallingCode, number: phone?.nationalNumber };
}

/** Blanks, brackets, points, strokes and what a copied number brings along unseen. */
const SEPARATORS = /[\s()[\]./\u2212\p{Pd}\p{Cf}]/gu;

export const withoutSeparators = (text: string): string => text.replace(SEPARATORS, '');

export const normalizeNumberNoPlus = (text: string): string => text.replaceAll('+', '');
