import { toCapitals } from '#/i18n/toCapitals';

/** Anything but a text comes back unchanged. */
export const capitalizeFirstLetter = <Value>(text: Value): Value =>
  typeof text === 'string' ? ((toCapitals(text.charAt(0)) + text.slice(1)) as Value) : text;
