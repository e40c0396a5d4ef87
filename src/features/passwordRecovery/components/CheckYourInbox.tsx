import { StyleSheet, View } from 'react-native';
import { EnvelopeDrawing } from '#/assets/illustrations/EnvelopeDrawing';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { mailComposer } from '#/platform/mailComposer';
import { useAriaLiveOnChange } from '#/platform/screenReader';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { HEADER_HEIGHT } from '#/ui/header/headerHeight';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { H1, P } from '#/ui/text/Text';
import { centred, sizes } from '#/ui/theme/theme';
import { Bold } from '#/ui/text/Bold';
import { ResendLine } from './ResendLine';

type TextName = 'textHeader' | 'textDesc1' | 'textDesc2' | 'didntgetText' | 'resendText' | 'submitBtnText';

type Props = Record<TextName, TextDescriptor> & {
  email?: string;
  /** No e-mail has been sent: other texts say so. */
  isUnsent?: boolean;
  /** The service's own word for it. */
  reason?: string;
  hasPicture?: boolean;
  sendRequest: () => void;
  handleEnterManuallyPress: () => void;
};

const { unsentHeader, unsentDesc1, unsentDesc2 } = messages.app.auth.login.forgotPassword;
const UNSENT = { textHeader: unsentHeader, textDesc1: unsentDesc1, textDesc2: unsentDesc2 };

/** Sends the user to an e-mail with a link and a code. */
export function CheckYourInbox({
  email,
  isUnsent = false,
  reason,
  hasPicture = true,
  sendRequest,
  handleEnterManuallyPress,
  ...texts
}: Props) {
  const text = useText();
  const live = useAriaLiveOnChange(isUnsent);
  const { textHeader, textDesc1, textDesc2 } = isUnsent ? UNSENT : texts;
  return (
    <View style={styles.page}>
      <ScrollContainer contentContainerStyle={[styles.column, !hasPicture && styles.underHeader]}>
        <AccessibleView aria-live={live} style={styles.message}>
          {hasPicture && <EnvelopeDrawing mark={isUnsent ? 'cross' : 'check'} />}
          <H1 style={styles.centred}>{text(textHeader)}</H1>
          <P style={styles.centred}>
            {text(textDesc1)} <Bold>{email}</Bold>
          </P>
          <P style={styles.centred}>{(isUnsent && reason) || text(textDesc2)}</P>
          <ResendLine question={text(texts.didntgetText)} action={text(texts.resendText)} onPress={sendRequest} />
        </AccessibleView>
      </ScrollContainer>
      <View style={styles.footer}>
        <Button onPress={() => void mailComposer.openInbox()}>{text(texts.submitBtnText)}</Button>
        <Button variant={BUTTON_VARIANTS.SECONDARY} onPress={() => handleEnterManuallyPress()}>
          {text(messages.app.common.email.enterCodeManuallyLink)}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  column: { flexGrow: 1, padding: sizes.SPACING_BASE, paddingBottom: 0 },
  /** The title would lie under the back button. */
  underHeader: { paddingTop: HEADER_HEIGHT },
  message: { flexGrow: 1, ...centred, gap: sizes.SPACING_S, paddingVertical: sizes.SPACING_XS },
  footer: { gap: sizes.SPACING_S, padding: sizes.SPACING_BASE, paddingTop: sizes.SPACING_S },
  centred: { maxWidth: '100%', textAlign: 'center' },
});
