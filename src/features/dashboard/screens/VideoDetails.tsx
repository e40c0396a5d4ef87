import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { YoutubeVideoPlayer } from '#/features/news/components/YoutubeVideoPlayer';
import { VyHeaderTitle } from '#/ui/header/VyHeaderTitle';
import { colors } from '#/ui/theme/theme';

type Props = { videoId: string | undefined; title?: string };

/** Plays one of the recycling videos. */
export function VideoDetails({ videoId, title }: Props) {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    if (title) navigation.setOptions({ headerTitle: () => <VyHeaderTitle title={title} /> });
  }, [navigation, title]);

  return (
    <View style={styles.screen}>
      <YoutubeVideoPlayer videoId={videoId} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', backgroundColor: colors.BACKGROUND_WHITE },
});
