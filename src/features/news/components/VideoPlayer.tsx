import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { orientation } from '#/platform/orientation';
import { statusBar } from '#/platform/statusBar';
import { VideoFile } from '#/platform/videoFile';
import { videoBox } from './videoBox';
import { VideoUnavailable } from './VideoUnavailable';

const isAndroid = Platform.OS === 'android';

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
    <View style={fullscreenMode && isAndroid ? StyleSheet.absoluteFill : videoBox}>
      {uri && !hasFailed ? (
        <VideoFile
          uri={uri}
          title={text(messages.app.newsCenter.video.title)}
          isPaused={!isFocused}
          isFullScreen={isFullScreen}
          onLoad={() => setIsFullScreen(fullscreenMode && !isAndroid)}
          onError={() => setHasFailed(true)}
          onFullScreenDismissed={() => (isAndroid ? void turnUpright() : setIsFullScreen(false))}
        />
      ) : (
        <VideoUnavailable onRetry={() => setHasFailed(false)} />
      )}
    </View>
  );
}
