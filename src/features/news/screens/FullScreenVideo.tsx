import { StyleSheet, View } from 'react-native';
import { goBack } from '#/core/navigation/navigationService';
import messages, { useText } from '#/i18n/messages';
import { FloatingCloseButton } from '#/ui/button/FloatingCloseButton';
import { UnseenHeading } from '#/ui/text/UnseenHeading';
import { VideoPlayer } from '../components/VideoPlayer';

export function FullScreenVideo({ uri }: { uri: string | undefined }) {
  const text = useText();
  return (
    <View style={styles.screen}>
      <UnseenHeading title={text(messages.app.newsCenter.video.title)} />
      {uri ? <VideoPlayer uri={uri} fullscreenMode /> : null}
      <FloatingCloseButton onPress={goBack} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, justifyContent: 'center', backgroundColor: 'black' } });
