import { useLanguage } from '#/i18n/messages';

const LATIN_DIGITS = { numberingSystem: 'latn' };

/** The first number that the system writes costs it several frames, and most need no such help. */
const hasOneGroup = (number: number) => Number.isInteger(number) && number >= 0 && number < 1000;

/** Writes numbers as the app's language does: "12,500", "12 500". */
export function useNumberFormat() {
  const { locale } = useLanguage();
  return (number: number) => (hasOneGroup(number) ? `${number}` : number.toLocaleString(locale, LATIN_DIGITS));
}
