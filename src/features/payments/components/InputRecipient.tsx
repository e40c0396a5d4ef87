import { StyleSheet } from 'react-native';
import { navigate } from '#/core/navigation/navigationService';
import { BALANCE_SELECT_RECIPIENT } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { fillBox, InputWrapper, LINE_HEIGHT, type FramedProps } from '#/ui/form/InputWrapper';
import { P } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';
import type { RecipientRecord } from '../latestRecipients';

const { label, placeholder } = messages.app.transactionForm.fields.target.transfers;

type Props = FramedProps<{ setExtraData?: (recipient: RecipientRecord) => void }>;

/** Holds the recipient's e-mail address, and opens the picker to choose one. */
export function InputRecipient({ setExtraData, ...frame }: Props) {
  const text = useText();
  const { input, disabled } = frame;
  const shown = input?.value || text(placeholder);

  const onChange = (recipient: RecipientRecord) => {
    setExtraData?.(recipient);
    input?.onChange?.(recipient.email);
  };

  return (
    <InputWrapper {...frame} label={text(label)} showErrorText={false}>
      {() => (
        <Touchable
          aria-label={`${text(label)}, ${shown}`}
          disabled={disabled}
          onPress={() => navigate(BALANCE_SELECT_RECIPIENT, { onChange, value: input?.value })}
          style={styles.opener}
        >
          <P numberOfLines={1} style={[styles.text, (disabled || !input?.value) && styles.faint]}>
            {shown}
          </P>
        </Touchable>
      )}
    </InputWrapper>
  );
}

const styles = StyleSheet.create({
  opener: { ...fillBox, flex: 1, justifyContent: 'center' },
  text: { lineHeight: LINE_HEIGHT },
  faint: { color: colors.TEXT_GREY_LIGHT },
});
