import { DIAL_CODES } from './DIAL_CODES';
import { parsePhoneNumber } from './parsePhoneNumber';

/** The table's row of a region. One that the table lacks goes by the first with its calling code. */
const findRow = (region: string | undefined, callingCode: string) =>
  region
    ? (DIAL_CODES.find(({ label }) => label === region) ??
      DIAL_CODES.find(({ label, value }) => value === callingCode && label !== 'GLOBAL'))
    : undefined;

/** An international number taken apart, with or without its "+". The parts are empty when it isn't one. */
export class PhoneNumber {
  private readonly region;
  private readonly callingCode;
  private readonly national;

  constructor(text: string) {
    const { countryName, countryCode = '', number = '' } = parsePhoneNumber(text);
    const digits = countryCode + number;
    const row = findRow(countryName, countryCode);
    this.region = row?.label ?? '';
    // Jamaica's has its area code: 1876.
    this.callingCode = row && digits.startsWith(row.value) ? row.value : countryCode;
    this.national = digits.slice(this.callingCode.length);
  }

  get parsedFully(): boolean {
    return Boolean(this.region && this.callingCode && this.national);
  }

  getCountryName = (): string => this.region;
  getCountryCode = (): string => this.callingCode;
  getNumber = (): string => this.national;
}
