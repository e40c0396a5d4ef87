import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

const { barcodeDetected } = messages.app.scanner.barcodeless;

/** In photo mode, offers the way back to barcodes when there is one in view. */
export function SwitchModeOverlay({ onToggleCamera }: { onToggleCamera: (isBarcodeless: boolean) => void }) {
  const text = useText();
  return (
    <View style={styles.banner}>
      <PS style={styles.question}>{text(barcodeDetected.title)}</PS>
      <Button variant={BUTTON_VARIANTS.TERTIARY} size={BUTTON_SIZE_TYPES.SMALL} onPress={() => onToggleCamera(false)}>
        {text(barcodeDetected.button)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    top: 96,
    alignSelf: 'center',
    width: '95%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.SPACING_S,
    padding: sizes.SPACING_S,
    paddingLeft: sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_BLACK,
  },
  question: { flex: 1, color: colors.TEXT_WHITE },
});
