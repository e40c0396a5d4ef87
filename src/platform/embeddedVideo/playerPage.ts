import type { EmbeddedVideoProps } from './types';

type Settings = Pick<EmbeddedVideoProps, 'videoId' | 'apiKey' | 'captionLanguage' | 'preventFullScreen'>;

/** A player that is there but hasn't told that it is ready is shown after so long, in milliseconds. */
const PATIENCE = 15_000;

/**
 * A page with a player that starts at once, with captions, and loops. It tells whoever shows it "ready" or "error".
 * The service plays only for a page that names its owner by `origin`.
 */
export function playerPage({ videoId, apiKey, captionLanguage, preventFullScreen }: Settings, origin: string) {
  const playerVars = {
    autoplay: 1,
    playsinline: 1,
    // Only a playlist loops.
    loop: 1,
    playlist: videoId,
    cc_load_policy: 1,
    cc_lang_pref: captionLanguage,
    fs: preventFullScreen ? 0 : 1,
    origin,
    ...(apiKey && { key: apiKey }),
  };
  const options = JSON.stringify({ videoId, playerVars }).replaceAll('<', '\\u003c');
  return `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  body { background: black }
  iframe { position: fixed; inset: 0; width: 100%; height: 100%; border: 0 }
</style>
<div id="player"></div>
<script>
  let player;
  const tell = (event) => (window.ReactNativeWebView || parent).postMessage(event);
  const events = { onReady: () => tell('ready'), onError: () => tell('error') };
  window.onYouTubeIframeAPIReady = () => (player = new YT.Player('player', { ...${options}, events }));
  // Also hears of a script that doesn't come.
  addEventListener('error', () => player || tell('error'), true);
  setTimeout(() => tell(player ? 'ready' : 'error'), ${PATIENCE});
</script>
<script src="https://www.youtube.com/iframe_api"></script>`;
}
