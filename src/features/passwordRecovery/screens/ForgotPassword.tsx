import { StyleSheet, View } from 'react-native';
import { selectLastSavedEmail } from '#/core/appSettings/appSettingsSelectors';
import { navigate } from '#/core/navigation/navigationService';
import type { AUTH_RECOVER_PASSWORD } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { InputEmail } from '#/features/signIn/components/InputEmail';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { FormError } from '#/ui/form/FormError';
import { sizes } from '#/ui/theme/theme';
import { RecoveryFormPage } from '../components/RecoveryFormPage';
import { validateEmail } from '../passwordRules';

type Props = {
  linkRecoverPassword: typeof AUTH_RECOVER_PASSWORD;
  /** What stands in the login form. */
  email?: string;
};

/** Asks for the address. The next screen sends the e-mail. */
export function ForgotPassword({ linkRecoverPassword, email: typed }: Props) {
  const text = useText();
  const savedEmail = useSelect(selectLastSavedEmail);
  const { title, deescription } = messages.app.forgotPassword.authHeader;
  return (
    <RecoveryFormPage hasBackButton title={text(title)} description={text(deescription)}>
      <Form<{ email: string }>
        name="recoverPassword"
        initialValues={{ email: (typed ?? savedEmail) || undefined }}
        validate={validateEmail}
        onSubmit={({ email }) => navigate(linkRecoverPassword, { email })}
      >
        {({ error, invalid, submitting, submit }) => (
          <>
            <FormError error={error} />
            <Field name="email" component={InputEmail} testID="fld-email" onSubmitEditing={submit} />
            <View style={styles.filler} />
            <Button testId="btn-reset-password" disabled={invalid} inProgress={submitting} onPress={submit}>
              {text(messages.app.auth.forgotPassword.sendInstructions)}
            </Button>
          </>
        )}
      </Form>
    </RecoveryFormPage>
  );
}

const styles = StyleSheet.create({
  filler: { flexGrow: 1, minHeight: sizes.SPACING_M },
});
