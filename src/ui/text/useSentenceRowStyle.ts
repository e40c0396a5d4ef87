import { useLanguage } from '#/i18n/messages';

/** For pieces that are read as one line, which Arabic begins at the right. */
export const useSentenceRowStyle = () =>
  ({ flexDirection: useLanguage().locale === 'ar' ? 'row-reverse' : 'row' }) as const;
