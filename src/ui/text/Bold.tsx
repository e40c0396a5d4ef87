import type { PropsWithChildren } from 'react';
import { useLanguage } from '#/i18n/messages';
import { H4 } from './Text';

/** Lets an address, a number or a code stand out in a paragraph. */
export function Bold({ children }: PropsWithChildren) {
  // Amid Arabic words it needs a direction of its own, or "+46…" reads "46…+".
  const isAmidArabic = useLanguage().locale === 'ar';
  return <H4>{isAmidArabic ? ['\u2068', children, '\u2069'] : children}</H4>;
}
