import type { CodeType, ScannedCode } from './types';

/** A UPC-A is an EAN-13 that begins with 0; decoders call it either, with or without that 0. */
const UPC_A = /^0?(\d{12})$/;

/** A decoder's find as the app names it, 12 digits being "upc-a"; nothing if its type is not looked for. */
export function toWantedCode(found: ScannedCode, wanted: readonly CodeType[]): ScannedCode | undefined {
  const digits = found.type === 'ean-13' || found.type === 'upc-a' ? UPC_A.exec(found.value)?.[1] : undefined;
  const readings: ScannedCode[] = digits
    ? [
        { type: 'upc-a', value: digits },
        { type: 'ean-13', value: `0${digits}` },
      ]
    : [found];
  return readings.find(({ type }) => wanted.includes(type));
}
