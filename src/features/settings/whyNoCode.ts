import { MAX_DIGITS, parsePhoneNumber } from '#/core/phone/parsePhoneNumber';
import messages from '#/i18n/messages';

const PAUSE_BETWEEN_CODES = 120_000;
const FEWEST_NATIONAL_DIGITS = 5;

/** What speaks against sending a code to the number now. A request in the future is the work of a wrong clock. */
export function whyNoCode(phone: string, lastRequest: number | string | null) {
  const waited = lastRequest ? Date.now() - new Date(lastRequest).getTime() : Infinity;
  if (waited >= 0 && waited <= PAUSE_BETWEEN_CODES) return messages.app.settings.phonenumer.error.requestTwoMins;
  const { countryCode = '', number = phone } = parsePhoneNumber(phone);
  if (countryCode.length + number.length > MAX_DIGITS) return messages.app.phoneVerification.tooLong;
  return number.length < FEWEST_NATIONAL_DIGITS ? messages.app.phoneVerification.tooShort : undefined;
}
