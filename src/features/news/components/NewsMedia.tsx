import { StyleSheet, View } from 'react-native';
import type { NewsItem } from '#/api/records/newsItem';
import { NEWS_TYPES } from '#/core/constants';
import { ASPECT_RATIO_16_9 } from '#/core/limits';
import { Image } from '#/ui/picture/Image';
import { sizes } from '#/ui/theme/theme';
import { VideoPlayer } from './VideoPlayer';
import { YoutubeVideoPlayer } from './YoutubeVideoPlayer';

const VIDEO_SHARE_OF_SCREEN = 0.33;

/** The picture and the video at the top of a news item. */
export function NewsMedia({ item, screenHeight }: { item: NewsItem; screenHeight: number }) {
  const { type, imageBackground, showInnerLogo } = item;
  const video = type === NEWS_TYPES.VIDEO ? item.video : undefined;
  return (
    <View
      style={[
        styles.block,
        showInnerLogo && styles.spacious,
        video && { minHeight: screenHeight * VIDEO_SHARE_OF_SCREEN },
      ]}
    >
      {imageBackground?.source ? (
        <Image source={{ uri: imageBackground.source }} resizeMode="contain" style={styles.picture} />
      ) : null}
      {video && (
        <View style={styles.video}>
          {video.type === 'youtube' ? <YoutubeVideoPlayer videoId={video.video_id} /> : <VideoPlayer uri={video.url} />}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%', alignItems: 'center', justifyContent: 'center', marginBottom: sizes.SPACING_BASE },
  spacious: { marginBottom: sizes.SPACING_M },
  picture: { width: '100%', aspectRatio: ASPECT_RATIO_16_9 },
  video: { overflow: 'hidden', marginBottom: 32 },
});
