import { normalizeNumberPlus, parsePhoneNumber } from './parsePhoneNumber';

/** "+", the calling code and the national digits. A text that is no phone number only gains its "+". */
export function normalizePhoneNumber(text: string | null | undefined): string {
  const { countryCode, number } = parsePhoneNumber(text);
  return countryCode && number ? `+${countryCode}${number}` : normalizeNumberPlus(text);
}
