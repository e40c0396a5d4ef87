const ELLIPSIS = '...';

/** At most `max` characters with the dots; a `max` of 3 or less is too short to count them in. */
export function truncateString(text: string, max = 10): string {
  if (text.length <= max) return text;
  return text.slice(0, max > ELLIPSIS.length ? max - ELLIPSIS.length : max) + ELLIPSIS;
}
