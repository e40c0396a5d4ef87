function liesWithin(sender: Window | null, page: Window): boolean {
  if (sender === page) return true;
  return sender !== null && sender.parent !== sender && liesWithin(sender.parent, page);
}

/** A message as text, if the page or one of its frames has sent it from one of the trusted origins. */
export function readTrustedMessage(
  { source, origin, data }: MessageEvent,
  page: Window | null | undefined,
  trusted: (string | undefined)[],
) {
  if (!page || !trusted.includes(origin) || !liesWithin(source as Window | null, page)) return undefined;
  try {
    return typeof data === 'string' ? data : JSON.stringify(data);
  } catch {
    return undefined;
  }
}
