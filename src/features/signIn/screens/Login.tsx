import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { Companions } from '#/assets/illustrations/Companions';
import {
  selectAppCountry,
  selectLastSavedEmail,
  selectLocale,
  selectSavedUserData,
} from '#/core/appSettings/appSettingsSelectors';
import { navigate } from '#/core/navigation/navigationService';
import type { AUTH_FORGOT_PASSWORD, AUTH_REGISTER } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import type { LoginData } from '#/core/user/accountRequests';
import { loginType } from '#/core/user/loginType';
import { UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { Form } from '#/ui/form/Form';
import { H1, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { LoginFields } from '../components/LoginFields';
import { NewAccountSheet } from '../components/NewAccountSheet';
import { SignInPage } from '../components/SignInPage';
import { SignInWays } from '../components/SignInWays';
import { validateLogin } from '../loginRules';
import { signInAppData } from '../signInAppData';
import { useEmailForm } from '../useEmailForm';
import { useSocialSignIn } from '../useSocialSignIn';

type Props = {
  linkForgotPassword: typeof AUTH_FORGOT_PASSWORD;
  linkRegister: typeof AUTH_REGISTER;
  isNewAccount?: boolean;
};

type Values = Pick<LoginData, 'username' | 'password'>;

export function Login({ linkForgotPassword, linkRegister, isNewAccount }: Props) {
  const text = useText();
  const lang = useSelect(selectLocale);
  const country = useSelect(selectAppCountry);
  const savedEmail = useSelect(selectLastSavedEmail);
  const lastLoginMethod = useSelect(selectSavedUserData)?.lastLoginMethod;
  const emailForm = useEmailForm();
  const signInWith = useSocialSignIn();

  const continueAsLastTime = useEffectEvent(() => {
    if (lastLoginMethod === loginType.PASSWORD && !isNewAccount) emailForm.showForm(true);
  });
  useEffect(() => continueAsLastTime(), [lastLoginMethod]);

  const { run: login } = useRequest(UserActions.login);
  const submit = (values: Values) => login({ ...values, lang, app_data: signInAppData(country) });

  const { auth, login: loginTexts } = messages.app;
  return (
    <SignInPage>
      <Animated.View style={emailForm.fade}>
        <H1 style={styles.title}>{text(auth.main.passwordLogin)}</H1>
      </Animated.View>
      <Companions />
      <Form<Values>
        name="Login"
        initialValues={{ username: savedEmail ?? '' }}
        validate={validateLogin}
        onSubmit={submit}
      >
        <SignInWays emailForm={emailForm} onSocialButtonPress={signInWith}>
          <LoginFields onForgotPassword={(email) => navigate(linkForgotPassword, { email })} />
        </SignInWays>
      </Form>
      <Touchable role="link" style={styles.register} onPress={() => navigate(linkRegister)}>
        <PS style={styles.question}>
          {text(loginTexts.registerBlock.text1)} <PS style={styles.link}>{text(loginTexts.registerBlock.text2)}</PS>
        </PS>
      </Touchable>
      <NewAccountSheet />
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: sizes.SPACING_BASE, color: colors.TEXT_WHITE, textAlign: 'center' },
  register: { padding: sizes.SPACING_BASE },
  question: { color: colors.TEXT_WHITE, textAlign: 'center' },
  link: { color: colors.MAIN_GREEN_200 },
});
