import { useEffect, useEffectEvent, useRef, type CSSProperties } from 'react';
import type { VideoFileProps } from './types';

export type * from './types';

export const hasFullScreen = true;

/** A browser may refuse to start with sound. Any other failure comes as the element's error. */
const play = (video: HTMLVideoElement) =>
  video.play().catch(({ name }: DOMException) => {
    if (name !== 'NotAllowedError') return;
    video.muted = true;
    video.play().catch(() => undefined);
  });

/** Covers its place with a video at full volume, without controls. */
export function VideoFile({
  uri,
  title,
  isPaused,
  isFullScreen,
  onLoad,
  onError,
  onFullScreenDismissed,
}: VideoFileProps) {
  const video = useRef<HTMLVideoElement>(null);

  useEffect(() => {
    if (isPaused) video.current?.pause();
    else if (video.current) void play(video.current);
  }, [isPaused, uri]);

  const noticeDismissal = useEffectEvent(() => document.fullscreenElement || onFullScreenDismissed());
  useEffect(() => {
    const element = video.current;
    if (!isFullScreen || !element?.requestFullscreen) return;
    const listener = () => noticeDismissal();
    element.addEventListener('fullscreenchange', listener);
    element.requestFullscreen().catch(listener);
    return () => element.removeEventListener('fullscreenchange', listener);
  }, [isFullScreen]);

  return (
    <video
      ref={video}
      src={uri}
      aria-label={title}
      playsInline
      onLoadedData={onLoad}
      onError={onError}
      style={{ ...fill, objectFit: isFullScreen ? 'contain' : 'cover' }}
    />
  );
}

const fill: CSSProperties = { position: 'absolute', width: '100%', height: '100%' };
