const ELLIPSIS = '...';
/** An emoji has two characters. */
const HALF_SIGN = /[\uD800-\uDBFF]$/;

/** At most `max` characters with the dots; a `max` of 3 or less is too short to count them in. */
export function truncateString(text: string, max = 10): string {
  if (text.length <= max) return text;
  const start = text.slice(0, max > ELLIPSIS.length ? max - ELLIPSIS.length : max);
  return start.replace(HALF_SIGN, '') + ELLIPSIS;
}
