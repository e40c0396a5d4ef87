import { StyleSheet, View } from 'react-native';
import { selectSavedUserData } from '#/core/appSettings/appSettingsSelectors';
import { loginTypesMap } from '#/core/constants';
import { getValueFromPath } from '#/core/data/getValueFromPath';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { AUTH, type AUTH_LOGIN, type AUTH_REGISTER } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { testID } from '#/core/testID';
import { loginType } from '#/core/user/loginType';
import { isInProgress } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { ButtonContinueAs } from '#/ui/button/ButtonContinueAs';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { sizes } from '#/ui/theme/theme';
import { useSocialSignIn } from '../useSocialSignIn';
import { DarkButton } from './DarkButton';

type Props = {
  linkLogIn: typeof AUTH_LOGIN;
  linkRegister: typeof AUTH_REGISTER;
  loginButtonCustomText?: string;
  signUpButtonCustomText?: string;
  /** The welcome screen counts where its users go. */
  isFromCarousal?: boolean;
};

/** The ways on from the welcome screen. Who has signed in on this phone before is offered the same way again. */
export function LastUsedVariant({
  linkLogIn,
  linkRegister,
  loginButtonCustomText,
  signUpButtonCustomText,
  isFromCarousal = false,
}: Props) {
  const text = useText();
  const signInWith = useSocialSignIn();
  const isRunning = Boolean(useSelect(isInProgress));
  const { fullname, img, lastLoginMethod } = useSelect(selectSavedUserData) ?? {};
  const method = lastLoginMethod ?? '';
  const methodName = loginTypesMap[method];
  const uri = getValueFromPath<string>(img, 'source');
  const createAccountEvent = isFromCarousal ? ANALYTICS_EVENTS.ONBOARDING_NEW_FLOW_CREATE_ACCOUNT : undefined;
  const loginEvent = isFromCarousal ? ANALYTICS_EVENTS.ONBOARDING_NEW_FLOW_LOGIN : undefined;

  const goToRegister = () => navigateAnotherStackWithParams(AUTH, linkRegister);
  const goToLogin = () => navigateAnotherStackWithParams(AUTH, linkLogIn);
  const goToLoginAnotherAccount = () => navigateAnotherStackWithParams(AUTH, linkLogIn, { isNewAccount: true });

  function onLastLoginButtonPress() {
    if (method !== loginType.PASSWORD) return signInWith(method);
    goToLogin();
    if (loginEvent) void AnalyticsService.sendEvent(loginEvent);
  }

  const { auth, preRegistration } = messages.app;
  return methodName ? (
    <View style={styles.buttons}>
      <ButtonContinueAs
        testId={testID.BTN_LOGIN}
        variant={BUTTON_VARIANTS.SECONDARY}
        avatarSource={uri ? { uri } : undefined}
        title={text(auth.lastUsedVariant.continueAs, { name: fullname ?? '' })}
        description={text(methodName)}
        disabled={isRunning}
        analyticsEvent={createAccountEvent}
        onPress={onLastLoginButtonPress}
      />
      <DarkButton testId={testID.BTN_LOGIN} analyticsEvent={loginEvent} onPress={goToLoginAnotherAccount}>
        {text(auth.lastUsedVariant.otherVariants)}
      </DarkButton>
    </View>
  ) : (
    <View style={styles.buttons}>
      <Button testId={testID.onboarding_btn_register} analyticsEvent={createAccountEvent} onPress={goToRegister}>
        {signUpButtonCustomText || text(preRegistration.createAccount)}
      </Button>
      <DarkButton testId={testID.BTN_LOGIN} analyticsEvent={loginEvent} onPress={goToLogin}>
        {loginButtonCustomText || text(preRegistration.login)}
      </DarkButton>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { width: '100%', gap: sizes.SPACING_S },
});
