import { testID } from '#/core/testID';
import { InputEmail } from '#/features/signIn/components/InputEmail';
import { InputPassword } from '#/features/signIn/components/InputPassword';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { Field } from '#/ui/form/Field';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { PasswordDescription } from './PasswordDescription';

export function RegisterFields() {
  const text = useText();
  const { invalid, submitting, submit } = useFormStatus();
  const { commons, form, userRegister } = messages.app;
  return (
    <>
      <Field
        name="email"
        component={InputEmail}
        description={text(userRegister.verifyEmail.des)}
        testID={testID.onboarding_register_fld_username}
      />
      <Field
        name="password"
        component={InputPassword}
        label={text(form.field.password)}
        extraInfo={PasswordDescription}
        testID={testID.onboarding_register_fld_password}
        textContentType="newPassword"
        autoComplete="new-password"
        onSubmitEditing={submit}
      />
      <Button testId={testID.onboarding_btn_submit} disabled={invalid} inProgress={submitting} onPress={submit}>
        {text(commons.navigation.continue)}
      </Button>
    </>
  );
}
