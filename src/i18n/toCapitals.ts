import { currentLocale } from './messages';

/** Turkish keeps the dot on a capital "i"; every other letter of the app's languages follows the common rule. */
export const withCapitalDots = (text: string, locale: string) => (locale === 'tr' ? text.replaceAll('i', 'İ') : text);

/** A text in capitals, by the rule of the language in force. */
export const toCapitals = (text: string) => withCapitalDots(text, currentLocale()).toUpperCase();
