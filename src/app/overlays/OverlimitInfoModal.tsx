import { StyleSheet } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { Button } from '#/ui/button/Button';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { DismissButton } from '#/ui/sheet/DismissButton';
import { Heading, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import type { PopupProps } from './popup';

const { overlimit } = messages.app.modal;

/** Explains why a package brought no coins. */
export function OverlimitInfoModal({ isVisible, setStatus }: PopupProps) {
  const text = useText();
  const close = () => setStatus(false);

  async function readMore() {
    close();
    try {
      await IntercomService.openOverlimitArticle();
    } catch {
      // The chat, which has the article, can't be reached.
    }
  }

  return (
    <BottomModalWithContainer isVisible={isVisible} onClose={close} styleContainer={styles.container}>
      <Heading style={styles.title}>{text(overlimit.title)}</Heading>
      <PS style={styles.description}>{text(overlimit.desc)}</PS>
      <Button onPress={readMore}>{text(overlimit.button)}</Button>
      <DismissButton onPress={close}>{text(messages.app.commons.navigation.close)}</DismissButton>
    </BottomModalWithContainer>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center' },
  title: { marginBottom: sizes.SPACING_XS, textAlign: 'center' },
  description: { marginBottom: sizes.SPACING_M, color: colors.TEXT_GREY_MEDIUM, textAlign: 'center' },
});
