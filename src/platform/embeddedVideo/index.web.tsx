import { useEffect, useEffectEvent, useRef, type CSSProperties } from 'react';
import { sandboxOrigin } from '../shared/sandboxOrigin';
import { eventOf, GREETING, GREETING_INTERVAL, PLAYER_ORIGIN, playerAddress } from './playerProtocol';
import type { EmbeddedVideoProps } from './types';

export type * from './types';

/** The video service's own player, as large as its place. The sandbox stands in for it with ids like "sandbox:glass". */
export function EmbeddedVideo(props: EmbeddedVideoProps) {
  const { videoId, title, onReady, onError } = props;
  const name = /^sandbox:(\w+)$/.exec(videoId)?.[1];
  if (!name) return <ServicePlayer {...props} />;
  return (
    <video
      src={`${sandboxOrigin()}/pictures/video-${name}.mp4`}
      aria-label={title}
      autoPlay
      loop
      muted
      playsInline
      onLoadedData={onReady}
      onError={onError}
      style={{ ...fill, objectFit: 'cover' }}
    />
  );
}

function ServicePlayer({ title, onReady, onError, ...settings }: EmbeddedVideoProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const address = playerAddress(settings, location.origin);
  const report = useEffectEvent((event: unknown) => {
    if (event === 'onReady') onReady();
    if (event === 'onError') onError();
  });

  useEffect(() => {
    const ended = new AbortController();
    const { signal } = ended;
    const greeting = setInterval(() => frame.current?.contentWindow?.postMessage(GREETING, '*'), GREETING_INTERVAL);
    function hear({ source, origin, data }: MessageEvent) {
      if (source !== frame.current?.contentWindow || origin !== PLAYER_ORIGIN) return;
      clearInterval(greeting);
      report(eventOf(data));
    }
    addEventListener('message', hear, { signal });
    // A frame does not tell that its page has failed to come.
    fetch(address, { method: 'HEAD', mode: 'no-cors', signal }).catch(() => signal.aborted || report('onError'));
    return () => {
      clearInterval(greeting);
      ended.abort();
    };
  }, [address]);

  return (
    <iframe
      ref={frame}
      src={address}
      title={title}
      allow={`autoplay; encrypted-media${settings.preventFullScreen ? '' : '; fullscreen'}`}
      sandbox="allow-scripts allow-same-origin allow-popups allow-presentation"
      referrerPolicy="strict-origin"
      style={fill}
    />
  );
}

const fill: CSSProperties = { position: 'absolute', width: '100%', height: '100%', border: 0 };
