import { COUNTRY_MAP } from '../config/locales';

type Code = string | null | undefined;

const isOneOf =
  (...codes: string[]) =>
  (code: Code): boolean =>
    codes.includes(code ?? '');

/** From a market's code, such as "sweden.dev", to the app country. */
export const normalizeCountryCode = (code: Code): string | undefined => COUNTRY_MAP[code ?? ''];

export const isSweden = isOneOf('SE', 'sweden.dev', 'sweden.local');
export const isUS = isOneOf('US', 'us.dev');
export const isNO = isOneOf('NO', 'no.dev');
export const isFinland = isOneOf('FI', 'fi.dev');
export const isUK = isOneOf('UK', 'uk.dev');
export const isGlobal = isOneOf('GLOBAL', 'global.dev');
export const isGerman = isOneOf('DE', 'de.dev');
export const isPortugal = isOneOf('PT', 'pt.dev');
export const isSpain = isOneOf('ES', 'es.dev');
export const isRomania = isOneOf('RO', 'ro.dev');
export const isPoland = isOneOf('PL', 'pl.dev');
export const isRussian = isOneOf('RU', 'ru.dev');

export const isSwedenLanguage = isOneOf('sv');
export const isEnglishLanguage = isOneOf('en');
export const isEnglishGlobalLanguage = isOneOf('en_global');
export const isNorwegianLanguage = isOneOf('no');
export const isFinnishLanguage = isOneOf('fi');
export const isDanishLanguage = isOneOf('da');
export const isGermanLanguage = isOneOf('de');
export const isPortugalLanguage = isOneOf('pt');
export const isSpainLanguage = isOneOf('es');
export const isRomaniaLanguage = isOneOf('ro');
export const isRussianLanguage = isOneOf('ru');
export const isPolishLanguage = isOneOf('pl');
export const isFrenchLanguage = isOneOf('fr');
export const isTurkishLanguage = isOneOf('tr');
export const isDutchLanguage = isOneOf('nl');
export const isItalianLanguage = isOneOf('it');
