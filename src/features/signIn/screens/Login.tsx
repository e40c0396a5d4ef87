import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useDispatch } from 'react-redux';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Logo } from '#/assets/brand/Logo';
import { Companions } from '#/assets/illustrations/Companions';
import {
  selectAppCountry,
  selectLastSavedEmail,
  selectLocale,
  selectSavedUserData,
} from '#/core/appSettings/appSettingsSelectors';
import { navigate } from '#/core/navigation/navigationService';
import { useSelect } from '#/core/store/useSelect';
import type { Credentials, SignedInUser } from '#/core/user/accountRequests';
import { loginType } from '#/core/user/loginType';
import { UserActions } from '#/core/user/userSlice';
import { promisifyAction } from '#/core/store/promisifyAction';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { Form } from '#/ui/form/Form';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { H1, PS } from '#/ui/text/Text';
import { isSmallScreenHeightBase } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { withStatusBarColor } from '#/ui/withStatusBarColor';
import { DarkButton } from '../components/DarkButton';
import { Dusk } from '../components/Dusk';
import { LoginForm } from '../components/LoginForm';
import { NewAccountSheet } from '../components/NewAccountSheet';
import { SplashGround } from '../components/SplashGround';
import { validateLogin } from '../loginRules';
import { signInAppData } from '../signInAppData';
import { useEmailForm } from '../useEmailForm';

type Props = {
  linkForgotPassword: string;
  linkRegister: string;
  route: { params?: { isNewAccount?: boolean } };
};

type Values = Pick<Credentials, 'username' | 'password'>;

export const Login = withStatusBarColor(({ linkForgotPassword, linkRegister, route }: Props) => {
  const dispatch = useDispatch();
  const text = useText();
  const { top, bottom } = useSafeAreaInsets();
  const lang = useSelect(selectLocale);
  const country = useSelect(selectAppCountry);
  const savedEmail = useSelect(selectLastSavedEmail);
  const lastLoginMethod = useSelect(selectSavedUserData)?.lastLoginMethod;
  const { isFormShown, showForm, fade, growth } = useEmailForm();

  const continueAsLastTime = useEffectEvent(() => {
    if (lastLoginMethod === loginType.PASSWORD && !route.params?.isNewAccount) showForm(true);
  });
  useEffect(() => continueAsLastTime(), [lastLoginMethod]);

  const login = promisifyAction<Credentials, SignedInUser>((...request) => dispatch(UserActions.login(...request)));
  const submit = (values: Values) => login({ ...values, lang, app_data: signInAppData(country) });

  const { auth, login: loginTexts, onboarding } = messages.app;
  return (
    <View style={styles.screen}>
      <SplashGround />
      <Dusk />
      <ScrollContainer
        keyboardAware
        contentContainerStyle={[styles.column, { paddingTop: top + sizes.SPACING_BASE, paddingBottom: bottom }]}
      >
        <VyHeaderBackButton color={colors.TEXT_WHITE} />
        <View style={styles.middle}>{!isSmallScreenHeightBase && <Logo />}</View>
        <View style={styles.content}>
          <Animated.View style={fade}>
            <H1 style={styles.title}>{text(auth.main.passwordLogin)}</H1>
          </Animated.View>
          <Companions />
          <Form<Values>
            name="Login"
            initialValues={{ username: savedEmail ?? '' }}
            validate={validateLogin}
            onSubmit={submit}
          >
            {isFormShown ? (
              <Animated.View style={[styles.part, fade, growth]}>
                <LoginForm
                  onForgotPassword={() => navigate(linkForgotPassword)}
                  onOtherMethod={() => showForm(false)}
                />
              </Animated.View>
            ) : (
              <Animated.View style={[styles.part, fade]}>
                <DarkButton onPress={() => showForm(true)}>{text(onboarding.welcome.button.continue)}</DarkButton>
              </Animated.View>
            )}
          </Form>
          <Touchable accessibilityRole="link" style={styles.register} onPress={() => navigate(linkRegister)}>
            <PS style={styles.question}>
              {text(loginTexts.registerBlock.text1)} <PS style={styles.link}>{text(loginTexts.registerBlock.text2)}</PS>
            </PS>
          </Touchable>
        </View>
      </ScrollContainer>
      <NewAccountSheet />
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: { flexGrow: 1 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  content: { alignItems: 'center', paddingHorizontal: sizes.SPACING_BASE },
  title: { marginBottom: sizes.SPACING_BASE, color: colors.TEXT_WHITE, textAlign: 'center' },
  part: { width: '100%' },
  register: { padding: sizes.SPACING_BASE },
  question: { color: colors.TEXT_WHITE, textAlign: 'center' },
  link: { color: colors.MAIN_GREEN_200 },
});
