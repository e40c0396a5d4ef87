import { cleanJSONFromSpecialSymbols } from '#/core/text/cleanJSONFromSpecialSymbols';

export const PHOTO_TYPE = 'image/jpeg';

/** What the file at an address is called. */
export const fileNameOf = (uri = '') =>
  cleanJSONFromSpecialSymbols(uri.slice(uri.lastIndexOf('/') + 1) || 'station.jpeg');
