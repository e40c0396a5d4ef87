import { StyleSheet, View } from 'react-native';
import { PackageScene } from '#/features/scanner/components/drawings/PackageScene';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { Heading, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

const texts = messages.app.scanner.demo.exitConfirmation;

type Props = { isVisible: boolean; onClose: () => void; onExit: () => void };

/** Asks the user to stay in the demo. */
export function ExitModal({ isVisible, onClose, onExit }: Props) {
  const text = useText();
  return (
    <DynamicModal isVisible={isVisible} onClose={onClose} handleComponent={() => null} styleContainer={styles.sheet}>
      <View style={styles.picture}>
        <PackageScene packages={['jar', 'bottle', 'can']} icon="currency" color={colors.MAIN_YELLOW_300} />
      </View>
      <Heading style={styles.title}>{text(texts.title)}</Heading>
      <PS style={styles.description}>{text(texts.desc)}</PS>
      <Button onPress={onClose}>{text(texts.primaryButton.text)}</Button>
      <Button variant={BUTTON_VARIANTS.TERTIARY} onPress={onExit}>
        {text(texts.secondaryButton.text)}
      </Button>
    </DynamicModal>
  );
}

const styles = StyleSheet.create({
  sheet: { alignItems: 'center', gap: sizes.SPACING_XS },
  picture: { marginTop: sizes.SPACING_BASE },
  title: { textAlign: 'center' },
  description: { width: 270, marginBottom: sizes.SPACING_XS, textAlign: 'center' },
});
