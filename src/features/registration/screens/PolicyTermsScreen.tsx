import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { selectDeepLinkReferralCode } from '#/core/app/appSelectors';
import { selectIsShowCash } from '#/core/appInfo/accessLevels';
import { selectCountryCode } from '#/core/appSettings/appSettingsSelectors';
import { useSelect } from '#/core/store/useSelect';
import { testID } from '#/core/testID';
import { isInProgress } from '#/core/user/userSelectors';
import { REGISTER_FORM } from '#/features/signIn/registerForm';
import { useSocialSignIn } from '#/features/signIn/useSocialSignIn';
import { List } from '#/features/terms/components/List';
import { getData } from '#/features/terms/legalLines';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { Form } from '#/ui/form/Form';
import { FormError } from '#/ui/form/FormError';
import { H1, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { ConsentRow } from '../components/ConsentRow';
import { LegalLinks } from '#/ui/LegalLinks';
import { reportMarketingConsent, reportPrivacyConsent } from '../consentEvents';
import { validateRegistration } from '../registrationRules';
import { useReferralCheck } from '../useReferralCheck';
import { useSignUp } from '../useSignUp';

type Params = {
  email?: string;
  password?: string;
  refCode?: string;
  socialRegistrationType?: string;
  createNewSocialAccount?: (token: { accessToken?: string }) => void;
  accessToken?: string;
};

const { consent } = messages.app.onboarding;
const policies = {
  second: consent.secondPolicy,
  third: messages.i18n.app.onboarding.consent.thirdPolicy,
};

/** The terms in short. Agreeing creates the account that the route's parameters describe. */
export function PolicyTermsScreen(params: Params) {
  const text = useText();
  const { bottom } = useSafeAreaInsets();
  const isRunning = Boolean(useSelect(isInProgress));
  const referralCode = useSelect(selectDeepLinkReferralCode) || params.refCode;
  const [isPolicyChecked, setIsPolicyChecked] = useState(true);
  const [wantsNewsletter, setWantsNewsletter] = useState(true);
  const { updateUserPreferences, register } = useSignUp(useSelect(selectCountryCode), wantsNewsletter);
  const { serverCheck } = useReferralCheck();
  const signInWith = useSocialSignIn();
  const firstPolicy = useSelect(selectIsShowCash) ? consent.firstPolicy : consent.firstPolicyWithoutMoney;
  const { email, password, socialRegistrationType, createNewSocialAccount, accessToken } = params;

  async function noteConsent() {
    updateUserPreferences();
    await reportPrivacyConsent();
    if (wantsNewsletter) await reportMarketingConsent();
  }

  async function signUpByEmail() {
    const [fault] = Object.values(validateRegistration({ email, password }, { intl: { formatMessage: text } }));
    if (fault || !email || !password) throw fault;
    await serverCheck.run({ referralCode });
    await noteConsent();
    await register({ email, password, referralCode });
  }

  async function signUp() {
    if (!createNewSocialAccount && !socialRegistrationType) return signUpByEmail();
    await serverCheck.run({ referralCode });
    await noteConsent();
    if (createNewSocialAccount) createNewSocialAccount({ accessToken });
    else if (socialRegistrationType) signInWith(socialRegistrationType);
  }

  const agreement = [consent.agreeTo, consent.terms, messages.app.commons.and, consent.privacyPolicy];
  return (
    <View style={styles.screen}>
      <H1 style={styles.title}>{text(consent.ourPolicies)}</H1>
      <List data={getData(text, { firstPolicy, ...policies })} />
      <Form name={REGISTER_FORM} keepValues initialValues={{ referralCode }} onSubmit={signUp}>
        {({ error, submitting, submit }) => (
          <View style={[styles.panel, { paddingBottom: bottom + sizes.SPACING_BASE }]}>
            <ConsentRow
              isLarge
              label={agreement.map((part) => text(part)).join(' ')}
              value={isPolicyChecked}
              onChange={setIsPolicyChecked}
            >
              {text(consent.agreeTo)} <LegalLinks color={colors.TEXT_GREEN} />
              <PS color={colors.TEXT_ERROR}>*</PS>
            </ConsentRow>
            <ConsentRow
              isLarge
              label={text(consent.receiveNewsletter)}
              value={wantsNewsletter}
              onChange={setWantsNewsletter}
            />
            <FormError error={error} />
            <Button
              testId={testID.onboarding_btn_createAccount}
              disabled={!isPolicyChecked}
              inProgress={submitting || isRunning}
              onPress={submit}
            >
              {text(messages.app.auth.register.title)}
            </Button>
          </View>
        )}
      </Form>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  title: { paddingTop: sizes.SPACING_BASE, paddingHorizontal: sizes.SPACING_BASE },
  panel: {
    borderTopWidth: 1,
    borderColor: colors.BORDER_GREY,
    gap: sizes.SPACING_XS,
    paddingTop: sizes.SPACING_XS,
    paddingHorizontal: sizes.SPACING_BASE,
  },
});
