import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppConfig } from '#/core/config/AppConfig';
import { useAfter } from '#/core/time/useAfter';
import messages, { useText } from '#/i18n/messages';
import { EmbeddedVideo } from '#/platform/embeddedVideo';
import { InProgress } from '#/ui/InProgress';
import { colors } from '#/ui/theme/theme';
import { videoBox } from './videoBox';
import { VideoUnavailable } from './VideoUnavailable';

/** Lets the screen slide in first. */
const START_DELAY = 400;

type Props = { videoId?: string; style?: StyleProp<ViewStyle>; preventFullScreen?: boolean };

/** Plays a video of the video service, over and over. */
export function YoutubeVideoPlayer({ videoId, style, preventFullScreen = false }: Props) {
  const text = useText();
  const [phase, setPhase] = useState<'waiting' | 'loading' | 'ready' | 'failed'>('waiting');
  useAfter(phase === 'waiting', START_DELAY, () => setPhase(videoId ? 'loading' : 'failed'));

  return (
    <View style={[videoBox, style]}>
      {videoId && (phase === 'loading' || phase === 'ready') ? (
        <EmbeddedVideo
          videoId={videoId}
          apiKey={AppConfig.GOOGLE_API_KEY}
          title={text(messages.app.newsCenter.video.title)}
          captionLanguage="us"
          preventFullScreen={preventFullScreen}
          onReady={() => setPhase('ready')}
          onError={() => setPhase('failed')}
        />
      ) : null}
      {(phase === 'waiting' || phase === 'loading') && (
        <View style={[StyleSheet.absoluteFill, styles.cover]}>
          <InProgress title={messages.app.commons.loading} />
        </View>
      )}
      {phase === 'failed' && <VideoUnavailable onRetry={() => setPhase('waiting')} />}
    </View>
  );
}

const styles = StyleSheet.create({ cover: { backgroundColor: colors.BACKGROUND_GREY_MEDIUM } });
