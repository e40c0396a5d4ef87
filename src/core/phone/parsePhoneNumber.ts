import { parsePhoneNumberFromString, type PhoneNumber } from 'libphonenumber-js';
import { DIAL_CODES } from './DIAL_CODES';

/** Blanks, brackets, points, strokes and what a copied number brings along unseen. */
const SEPARATORS = /[\s()[\]./\u2212\p{Pd}\p{Cf}]/gu;

/** A written number as it is dialled. One with its calling code begins with "+", also where "00" was written. */
export const plainNumber = (written: string): string => written.replace(SEPARATORS, '').replace(/^00/, '+');

export const normalizeNumberPlus = (text: string | null | undefined): string =>
  text?.startsWith('+') ? text : `+${text ?? ''}`;

export const normalizeNumberNoPlus = (text: string): string => text.replaceAll('+', '');

/** Of a number that is sent a code, with its calling code. */
export const MAX_DIGITS = 13;

const isDialled = (phone: PhoneNumber | undefined) =>
  phone?.isValid() && phone.countryCallingCode.length + phone.nationalNumber.length <= MAX_DIGITS;

/** Such as Jamaica's "1876". A number that is as long after any other calling code is only too long. */
const codesWithArea = DIAL_CODES.map(({ value }) => value).filter((code) => code.length > 3);
const WHOLE_AFTER_AREA = new RegExp(`^\\+(?:${codesWithArea.join('|')})1?(\\d{10})$`);

/**
 * Beside a field's calling code people write it once more, "+44" and "44 7712 345678" or "0044 7712 345678", or an
 * area code though it ends with one, "+1809" and "829 234 5678", or a zero that their country doesn't know: "+47" and
 * "0406 12 345".
 */
function read(text: string) {
  const phone = parsePhoneNumberFromString(text);
  if (!phone || isDialled(phone)) return phone;
  const { countryCallingCode: code, nationalNumber } = phone;
  const number = nationalNumber.replace(/^0+/, '');
  const whole = `+${code}${number}`;
  const meant = [`+${number}`, whole, whole.replace(WHOLE_AFTER_AREA, '+1$1')].map((one) =>
    parsePhoneNumberFromString(one),
  );
  return meant.find((one) => isDialled(one) && one?.countryCallingCode === code) ?? phone;
}

/** Whether what is sent to the written number, exactly as it stands, reaches the other, normalized one. */
export const isSamePhoneNumber = (written: string, phone: string): boolean =>
  parsePhoneNumberFromString(normalizeNumberPlus(plainNumber(written)))?.number === phone;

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
