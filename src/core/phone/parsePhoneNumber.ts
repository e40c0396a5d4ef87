import { parsePhoneNumberFromString } from 'libphonenumber-js';

/** Blanks, brackets, points, strokes and what a copied number brings along unseen. */
const SEPARATORS = /[\s()[\]./\u2212\p{Pd}\p{Cf}]/gu;

/** A written number as it is dialled. One with its calling code begins with "+", also where "00" was written. */
export const plainNumber = (written: string): string => written.replace(SEPARATORS, '').replace(/^00/, '+');

export const normalizeNumberPlus = (text: string | null | undefined): string =>
  text?.startsWith('+') ? text : `+${text ?? ''}`;

export const normalizeNumberNoPlus = (text: string): string => text.replaceAll('+', '');

/** Beside a field's calling code people write it once more: "+44" and "44 7712 345678", or "0044 7712 345678". */
function read(text: string) {
  const phone = parsePhoneNumberFromString(text);
  if (!phone || phone.isValid()) return phone;
  const again = parsePhoneNumberFromString(`+${phone.nationalNumber.replace(/^0+/, '')}`);
  return again?.isValid() && again.countryCallingCode === phone.countryCallingCode ? again : phone;
}

/** Reads an international number, with or without its "+". All fields are absent when it doesn't parse. */
export function parsePhoneNumber(text: string | null | undefined) {
  const phone = read(normalizeNumberPlus(plainNumber(text ?? '')));
  return {
    /** Two letters, as "SE"; the United Kingdom is "GB" here. */
    countryName: phone?.country as string | undefined,
    countryCode: phone?.countryCallingCode as string | undefined,
    number: phone?.nationalNumber as string | undefined,
  };
}
