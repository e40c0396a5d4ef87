import { StyleSheet, View } from 'react-native';
import { testID } from '#/core/testID';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { LinkButton } from '#/ui/button/Link';
import { Field } from '#/ui/form/Field';
import { InputText } from '#/ui/form/InputText';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { ToasterError } from '#/ui/toaster/toasters';
import { colors, sizes } from '#/ui/theme/theme';
import { InputPassword } from './InputPassword';

type Props = { onForgotPassword: () => void; onOtherMethod: () => void };

/** The card with the fields of the login form. */
export function LoginForm({ onForgotPassword, onOtherMethod }: Props) {
  const text = useText();
  const { error, invalid, submitting, submit } = useFormStatus();
  const { auth, form, onboarding } = messages.app;
  return (
    <View style={styles.card}>
      {error && <ToasterError icon="info-filled" description={error} />}
      <Field
        name="username"
        component={InputText}
        label={text(form.field.email)}
        placeholder={text(form.field.email.placeholder)}
        testID={testID.fld_username}
        textContentType="username"
        autoComplete="username"
        keyboardType="email-address"
        normalizator={(typed) => typed.trim()}
      />
      <Field
        name="password"
        component={InputPassword}
        label={text(form.field.password)}
        testID={testID.fld_password}
        textContentType="password"
        autoComplete="current-password"
        onSubmitEditing={submit}
      />
      <LinkButton side="left" testId="btn-go-to-forgot-password" onPress={onForgotPassword}>
        {text(auth.login.forgotPasswordQuestion)}
      </LinkButton>
      <Button testId={testID.btn_login} disabled={invalid} inProgress={submitting} onPress={submit}>
        {text(auth.login.login)}
      </Button>
      <Button variant={BUTTON_VARIANTS.SECONDARY} onPress={onOtherMethod}>
        {text(onboarding.createAccount.email.otherMethod)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '100%',
    gap: sizes.SPACING_S,
    padding: sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
});
