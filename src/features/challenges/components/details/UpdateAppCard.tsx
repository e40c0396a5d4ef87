import { StyleSheet, View } from 'react-native';
import { UpdateAppDrawing } from '#/assets/illustrations/challengeDrawings';
import messages, { useText } from '#/i18n/messages';
import { openAppStorePage } from '#/services/links/openAppStorePage';
import { Button } from '#/ui/button/Button';
import { H2, P } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';

/** In place of a kind of challenge that this version of the app doesn't know. */
export function UpdateAppCard() {
  const text = useText();
  const { update } = messages.app.trophyDetails;
  return (
    <View style={styles.card}>
      <UpdateAppDrawing width={140} height={140} />
      <H2 style={styles.words}>{text(update.title)}</H2>
      <P style={styles.words}>{text(update.text)}</P>
      <Button onPress={openAppStorePage}>{text(update.button)}</Button>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: sizes.SPACING_S },
  words: { textAlign: 'center' },
});
