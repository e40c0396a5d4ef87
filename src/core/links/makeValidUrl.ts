/** Puts a web scheme before an address that has none. */
export const makeValidUrl = (url: string, secure = false): string =>
  /https?:\/\//.test(url) ? url : `${secure ? 'https' : 'http'}://${url}`;
