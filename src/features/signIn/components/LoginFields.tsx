import { testID } from '#/core/testID';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { LinkButton } from '#/ui/button/Link';
import { Field } from '#/ui/form/Field';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { InputEmail } from './InputEmail';
import { InputPassword } from './InputPassword';

type Props = { onForgotPassword: (email: string) => void };

export function LoginFields({ onForgotPassword }: Props) {
  const text = useText();
  const { values, invalid, submitting, submit } = useFormStatus<{ username: string }>();
  const { auth, form } = messages.app;
  return (
    <>
      <Field name="username" component={InputEmail} testID={testID.fld_username} />
      <Field
        name="password"
        component={InputPassword}
        label={text(form.field.password)}
        testID={testID.fld_password}
        textContentType="password"
        autoComplete="current-password"
        onSubmitEditing={submit}
      />
      <LinkButton side="left" testId="btn-go-to-forgot-password" onPress={() => onForgotPassword(values.username)}>
        {text(auth.login.forgotPasswordQuestion)}
      </LinkButton>
      <Button testId={testID.btn_login} disabled={invalid} inProgress={submitting} onPress={submit}>
        {text(auth.login.login)}
      </Button>
    </>
  );
}
