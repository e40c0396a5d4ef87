import { cleanJSONFromSpecialSymbols } from '#/core/text/cleanJSONFromSpecialSymbols';

/** The photo at an address, as an upload takes it. */
export const photoFile = (uri: string) => ({
  uri,
  name: cleanJSONFromSpecialSymbols(uri.slice(uri.lastIndexOf('/') + 1) || 'station.jpeg'),
});
