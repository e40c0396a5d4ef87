import type { EmbeddedVideoProps } from './types';

export const PLAYER_ORIGIN = 'https://www.youtube.com';

/** A player reports nothing until it has been sent this, and may not be there yet to hear it. */
export const GREETING = JSON.stringify({ event: 'listening', id: 1, channel: 'widget' });
export const GREETING_INTERVAL = 250;

type Settings = Pick<EmbeddedVideoProps, 'videoId' | 'apiKey' | 'captionLanguage' | 'preventFullScreen'>;

/** A player that starts at once, with captions, and loops. It reports to a page at `origin`. */
export function playerAddress({ videoId, apiKey, captionLanguage, preventFullScreen }: Settings, origin: string) {
  const query = new URLSearchParams({
    autoplay: '1',
    playsinline: '1',
    // Only a playlist loops.
    loop: '1',
    playlist: videoId,
    cc_load_policy: '1',
    cc_lang_pref: captionLanguage,
    fs: preventFullScreen ? '0' : '1',
    enablejsapi: '1',
    origin,
    ...(apiKey && { key: apiKey }),
  });
  return `${PLAYER_ORIGIN}/embed/${encodeURIComponent(videoId)}?${query}`;
}

/** The name of the event in a player's message. */
export function eventOf(message: unknown): unknown {
  try {
    return JSON.parse(String(message)).event;
  } catch {
    return undefined;
  }
}
