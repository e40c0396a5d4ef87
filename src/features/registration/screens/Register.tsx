import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { selectAppCountry } from '#/core/appSettings/appSettingsSelectors';
import { useSelect } from '#/core/store/useSelect';
import { testID } from '#/core/testID';
import { SignInPage } from '#/features/signIn/components/SignInPage';
import { SignInWays } from '#/features/signIn/components/SignInWays';
import { REGISTER_FORM } from '#/features/signIn/registerForm';
import { useEmailForm } from '#/features/signIn/useEmailForm';
import { useSocialSignIn } from '#/features/signIn/useSocialSignIn';
import messages, { useText } from '#/i18n/messages';
import { Form } from '#/ui/form/Form';
import { FN, H1 } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { ToasterError } from '#/ui/toaster/toasters';
import { ConsentRow } from '../components/ConsentRow';
import { LegalLinks } from '#/ui/LegalLinks';
import { ReferralField } from '../components/ReferralField';
import { RegisterFields } from '../components/RegisterFields';
import { sendPreferenceAnalytics } from '../consentEvents';
import { validateRegistration } from '../registrationRules';
import { useReferralCheck } from '../useReferralCheck';
import { useSignUp, type SignUpValues } from '../useSignUp';

type Values = SignUpValues & { socialWay: string };

export function Register() {
  const text = useText();
  const [wantsNewsletter, setWantsNewsletter] = useState(true);
  const { updateUserPreferences, register } = useSignUp(useSelect(selectAppCountry), wantsNewsletter);
  const { serverCheck, acceptedCodes } = useReferralCheck();
  const signInWith = useSocialSignIn();
  const emailForm = useEmailForm();

  function noteConsent() {
    updateUserPreferences();
    void sendPreferenceAnalytics(wantsNewsletter);
  }

  /** The buttons of the social accounts and the e-mail form are never there together. */
  function submit({ socialWay, ...values }: Values) {
    noteConsent();
    return emailForm.isFormShown ? register(values) : signInWith(socialWay);
  }

  const { auth, onboarding, register: registerTexts } = messages.app;
  return (
    <SignInPage hasLogo={!emailForm.isFormShown}>
      <Form<Values> name={REGISTER_FORM} validate={validateRegistration} serverCheck={serverCheck} onSubmit={submit}>
        {({ error, change, submit: send }) => (
          <>
            <Animated.View style={[styles.head, emailForm.fade]}>
              <H1 style={styles.white}>{text(auth.register.title)}</H1>
              <ReferralField acceptedCodes={acceptedCodes} />
              {!emailForm.isFormShown && error === text(registerTexts.InputReferralCode.unchecked) && (
                <ToasterError icon="info-filled" description={error} />
              )}
            </Animated.View>
            <SignInWays
              emailForm={emailForm}
              onSocialButtonPress={(way) => {
                change('socialWay', way);
                send();
              }}
            >
              <RegisterFields />
            </SignInWays>
          </>
        )}
      </Form>
      <ConsentRow
        label={text(onboarding.consent.receiveNewsletter)}
        color={colors.TEXT_WHITE}
        value={wantsNewsletter}
        onChange={setWantsNewsletter}
      />
      <FN testID={testID.onboarding_register_terms_block} style={[styles.white, styles.terms]}>
        {text(registerTexts.termsBlock.text1)} <LegalLinks color={colors.MAIN_GREEN_200} separator={'\n'} />
      </FN>
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  head: { width: '100%', gap: sizes.SPACING_BASE, marginBottom: sizes.SPACING_BASE },
  white: { color: colors.TEXT_WHITE, textAlign: 'center' },
  terms: { marginBottom: sizes.SPACING_BASE },
});
