import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { EnvelopeDrawing } from '#/assets/illustrations/EnvelopeDrawing';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { mailComposer } from '#/platform/mailComposer';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { H1, P } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';
import { Bold } from '#/ui/text/Bold';
import { ResendLine } from './ResendLine';

type TextName = 'textHeader' | 'textDesc1' | 'textDesc2' | 'didntgetText' | 'resendText' | 'submitBtnText';

type Props = Record<TextName, TextDescriptor> & {
  email?: string;
  /** The service's own word, in place of the second description. */
  reason?: string;
  picture?: ReactNode;
  sendRequest: () => void;
  handleEnterManuallyPress: () => void;
};

/** Sends the user to an e-mail with a link and a code. */
export function CheckYourInbox({
  email,
  reason,
  picture = <EnvelopeDrawing />,
  sendRequest,
  handleEnterManuallyPress,
  ...texts
}: Props) {
  const text = useText();
  return (
    <ScrollContainer contentContainerStyle={styles.column}>
      <View aria-live="polite" style={styles.message}>
        {picture}
        <H1 style={styles.centred}>{text(texts.textHeader)}</H1>
        <P style={styles.centred}>
          {text(texts.textDesc1)} <Bold>{email}</Bold>
        </P>
        <P style={styles.centred}>{reason || text(texts.textDesc2)}</P>
        <ResendLine question={text(texts.didntgetText)} action={text(texts.resendText)} onPress={sendRequest} />
      </View>
      <Button onPress={() => void mailComposer.openInbox()}>{text(texts.submitBtnText)}</Button>
      <Button variant={BUTTON_VARIANTS.SECONDARY} onPress={() => handleEnterManuallyPress()}>
        {text(messages.app.common.email.enterCodeManuallyLink)}
      </Button>
    </ScrollContainer>
  );
}

const styles = StyleSheet.create({
  column: { flexGrow: 1, gap: sizes.SPACING_S, padding: sizes.SPACING_BASE },
  message: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: sizes.SPACING_S,
    paddingVertical: sizes.SPACING_XS,
  },
  centred: { maxWidth: '100%', textAlign: 'center' },
});
