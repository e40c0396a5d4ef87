import { parsePhoneNumberFromString } from 'libphonenumber-js';

export { normalizeNumberPlus } from '#/core/phone/parsePhoneNumber';

/** Reads the text as it is: without a "+" it is no international number. */
export function parsePhoneNumber(text: string) {
  const phone = parsePhoneNumberFromString(text);
  return { countryName: phone?.country, countryCode: phone?.countryCallingCode, number: phone?.nationalNumber };
}

export const normalizeNumberNoPlus = (text: string): string => text.replaceAll('+', '');
