import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useRef } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { appState } from '../appState';
import type { VideoFileProps } from './types';

export type * from './types';

/** On Android a video fills the screen in its own place. */
export const hasFullScreen = Platform.OS === 'ios';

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
  const player = useVideoPlayer(uri);
  const view = useRef<VideoView>(null);

  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onError();
  });
  useEventListener(player, 'sourceLoad', onLoad);
  useEffect(() => {
    if (isPaused) return player.pause();
    player.play();
    // The package pauses it for good when the app leaves the front.
    return appState.subscribe((state) => state === 'active' && player.play());
  }, [player, isPaused]);
  useEffect(() => {
    // Where it is refused, the video goes on in its place.
    if (isFullScreen) view.current?.enterFullscreen().catch(() => undefined);
  }, [isFullScreen]);

  return (
    <VideoView
      ref={view}
      accessibilityLabel={title}
      player={player}
      contentFit="cover"
      nativeControls={false}
      // Android's other surface is not clipped by the views around it.
      surfaceType="textureView"
      onFullscreenExit={onFullScreenDismissed}
      style={StyleSheet.absoluteFill}
    />
  );
}
