import type { ParamListBase } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { YoutubeVideoPlayer } from '#/features/news/components/YoutubeVideoPlayer';
import { VyHeaderTitle } from '#/ui/header/VyHeaderTitle';
import { colors } from '#/ui/theme/theme';

type Props = {
  navigation: StackNavigationProp<ParamListBase>;
  route: { params?: { videoId?: string; title?: string } };
};

/** Plays one of the recycling videos. */
export function VideoDetails({ navigation, route: { params: { videoId, title } = {} } }: Props) {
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
