import type { ComponentProps } from 'react';
import { trimCopied } from '#/core/text/trimCopied';
import messages, { useText } from '#/i18n/messages';
import { InputText } from '#/ui/form/InputText';

/** The address of an account. Keyboards add a blank after a suggestion, which it leaves out. */
export function InputEmail(props: ComponentProps<typeof InputText>) {
  const text = useText();
  const { email } = messages.app.form.field;
  return (
    <InputText
      label={text(email)}
      placeholder={text(email.placeholder)}
      textContentType="username"
      autoComplete="username"
      keyboardType="email-address"
      normalizator={trimCopied}
      {...props}
    />
  );
}
