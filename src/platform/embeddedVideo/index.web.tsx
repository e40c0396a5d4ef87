import { useEffect, useEffectEvent, useRef, type CSSProperties } from 'react';
import { sandboxOrigin } from '../shared/sandboxOrigin';
import { playerPage } from './playerPage';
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

/** All but to put another page in the app's place. */
const PLAYER_RIGHTS =
  'allow-scripts allow-same-origin allow-forms allow-popups allow-popups-to-escape-sandbox allow-presentation';

function ServicePlayer({ title, onReady, onError, ...settings }: EmbeddedVideoProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const hear = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source !== frame.current?.contentWindow) return;
    if (data === 'ready') onReady();
    if (data === 'error') onError();
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => hear(event);
    addEventListener('message', listener);
    return () => removeEventListener('message', listener);
  }, []);

  return (
    <iframe
      ref={frame}
      srcDoc={playerPage(settings, location.origin)}
      title={title}
      allow={settings.preventFullScreen ? "fullscreen 'none'" : undefined}
      sandbox={PLAYER_RIGHTS}
      style={fill}
    />
  );
}

const fill: CSSProperties = { position: 'absolute', width: '100%', height: '100%', border: 0 };
