import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { P } from '#/ui/text/Text';
import { centred, colors, sizes } from '#/ui/theme/theme';

/** Lies over a player that has nothing to show. */
export function VideoUnavailable({ onRetry }: { onRetry: () => void }) {
  const text = useText();
  return (
    <View style={[StyleSheet.absoluteFill, styles.cover]}>
      <P role="alert" style={styles.text}>
        {text(messages.app.newsCenter.video.unavailable)}
      </P>
      <Button
        variant={BUTTON_VARIANTS.SECONDARY}
        size={BUTTON_SIZE_TYPES.SMALL}
        styleWrapper={styles.button}
        onPress={onRetry}
      >
        {text(messages.app.newsCenter.video.retry)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...centred,
    gap: sizes.SPACING_S,
    padding: sizes.SPACING_M,
    backgroundColor: colors.BACKGROUND_GREY_MEDIUM,
  },
  text: { textAlign: 'center' },
  button: { alignSelf: 'center' },
});
