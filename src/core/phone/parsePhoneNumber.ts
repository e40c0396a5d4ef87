import { parsePhoneNumberFromString } from 'libphonenumber-js';

export const normalizeNumberPlus = (text: string | null | undefined): string =>
  text?.startsWith('+') ? text : `+${text ?? ''}`;

/** Reads an international number, with or without its "+". All fields are absent when it doesn't parse. */
export function parsePhoneNumber(text: string | null | undefined) {
  const phone = parsePhoneNumberFromString(normalizeNumberPlus(text));
  return {
    /** Two letters, as "SE"; the United Kingdom is "GB" here. */
    countryName: phone?.country as string | undefined,
    countryCode: phone?.countryCallingCode as string | undefined,
    number: phone?.nationalNumber as string | undefined,
  };
}
