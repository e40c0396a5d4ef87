/** Before a host, with or without its port. */
const WITHOUT_SCHEME = /^(\/\/)?(?=[^\s:/?#@]+\.[^\s:/?#@]+(:\d+)?([/?#]|$))/;

/** An address as somebody has typed it, ready to be opened. Android knows schemes in small letters only. */
export const webAddress = (typed: string) =>
  typed
    .trim()
    .replace(WITHOUT_SCHEME, 'https://')
    .replace(/^https?:/i, (scheme) => scheme.toLowerCase());
