import { parsePhoneNumber } from '#/core/phone/parsePhoneNumber';

/** A complete international number, with or without its "+". */
export function isPhoneNumber(text = ''): boolean {
  const { countryName, countryCode, number } = parsePhoneNumber(text);
  return Boolean(countryName && countryCode && number);
}
