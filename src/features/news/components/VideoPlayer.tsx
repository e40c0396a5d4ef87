import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { orientation } from '#/platform/orientation';
import { statusBar } from '#/platform/statusBar';
import { hasFullScreen, VideoFile } from '#/platform/videoFile';
import { videoBox } from './videoBox';
import { VideoUnavailable } from './VideoUnavailable';

async function turnUpright() {
  if (await orientation.isLandscape()) await orientation.lockToPortrait();
}

/** Plays a video file while its screen is in front. */
export function VideoPlayer({ uri, fullscreenMode = false }: { uri?: string; fullscreenMode?: boolean }) {
  const text = useText();
  const isFocused = useIsFocused();
  const [isFullScreen, setIsFullScreen] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(() => (isFocused ? statusBar.hide() : undefined), [isFocused]);

  return (
    <View style={fullscreenMode && !hasFullScreen ? StyleSheet.absoluteFill : videoBox}>
      {uri && !hasFailed ? (
        <VideoFile
          uri={uri}
          title={text(messages.app.newsCenter.video.title)}
          isPaused={!isFocused}
          isFullScreen={isFullScreen}
          onLoad={() => setIsFullScreen(fullscreenMode && hasFullScreen)}
          onError={() => setHasFailed(true)}
          onFullScreenDismissed={() => (hasFullScreen ? setIsFullScreen(false) : void turnUpright())}
        />
      ) : (
        <VideoUnavailable onRetry={() => setHasFailed(false)} />
      )}
    </View>
  );
}
