import { StyleSheet, View } from 'react-native';
import { selectCountryCode } from '#/core/appSettings/appSettingsSelectors';
import { navigate } from '#/core/navigation/navigationService';
import type { DASHBOARD_RECOVER_PASSWORD_NEW } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { recoverPasswordEmail } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { signInAppData } from '#/features/signIn/signInAppData';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { FormError } from '#/ui/form/FormError';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { WhiteScreenWithHeader } from '#/ui/layout/WhiteScreenWithHeader';
import { H1, P } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { Bold } from '#/ui/text/Bold';
import { InputSixDigitsNew } from '../components/InputSixDigitsNew';
import { ResendLine } from '../components/ResendLine';
import { CODE_LENGTH, validateCode } from '../passwordRules';
import { useRecoveryRequest } from '../useRecoveryRequest';

type Props = { linkRecoverPasswordNewPass: typeof DASHBOARD_RECOVER_PASSWORD_NEW; email?: string };

export function RecoverPasswordCodeComponent({ linkRecoverPasswordNewPass, email: givenEmail }: Props) {
  const text = useText();
  const country = useSelect(selectCountryCode);
  const lastEmail = useSelect(recoverPasswordEmail);
  const email = givenEmail ?? lastEmail ?? '';
  const { sendRequest } = useRecoveryRequest(email);
  const { run: check } = useRequest(UserActions.validatePasswordCode);

  // The code signs the user in, which takes this screen away.
  const handleSubmit = ({ code }: { code: string }) =>
    check({ email, code, app_data: signInAppData(country) }, () => navigate(linkRecoverPasswordNewPass));

  const { codeManually, didntget, tapResend } = messages.app.common.email;
  return (
    <Form name="RecoverPasswordForm" validate={validateCode} onSubmit={handleSubmit}>
      {({ error, invalid, submitting, submit, reset }) => (
        <ScrollContainer keyboardAware contentContainerStyle={styles.column}>
          <View style={styles.middle}>
            <H1 style={styles.centred}>{text(codeManually.header)}</H1>
            <P color={colors.TEXT_GREY_MEDIUM} style={styles.centred}>
              {text(codeManually.description1)} <Bold>{lastEmail ?? email}</Bold>{' '}
              {text(codeManually.description2, { number: CODE_LENGTH })}
            </P>
            <Field name="code" component={InputSixDigitsNew} onSubmitEditing={submit} />
            <FormError error={error} style={styles.centred} />
            <ResendLine
              question={text(didntget)}
              action={text(tapResend)}
              onPress={() => {
                reset();
                sendRequest(true);
              }}
            />
          </View>
          <Button disabled={invalid} inProgress={submitting} onPress={submit}>
            {text(messages.app.commons.navigation.continue)}
          </Button>
        </ScrollContainer>
      )}
    </Form>
  );
}

export const RecoverPasswordCode = (props: Props) => (
  <WhiteScreenWithHeader>
    <RecoverPasswordCodeComponent {...props} />
  </WhiteScreenWithHeader>
);

const styles = StyleSheet.create({
  column: { flexGrow: 1, padding: sizes.SPACING_BASE },
  middle: { flexGrow: 1, justifyContent: 'center', gap: sizes.SPACING_BASE, paddingVertical: sizes.SPACING_L },
  centred: { textAlign: 'center' },
});
