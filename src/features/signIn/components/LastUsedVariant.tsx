import { StyleSheet, View } from 'react-native';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { AUTH } from '#/core/routes';
import { testID } from '#/core/testID';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { sizes } from '#/ui/theme/theme';
import { DarkButton } from './DarkButton';

type Props = {
  linkLogIn: string;
  linkRegister: string;
  loginButtonCustomText?: string;
  signUpButtonCustomText?: string;
  /** The welcome screen counts where its users go. */
  isFromCarousal?: boolean;
};

/** The ways on from the welcome screen. */
export function LastUsedVariant({
  linkLogIn,
  linkRegister,
  loginButtonCustomText,
  signUpButtonCustomText,
  isFromCarousal = false,
}: Props) {
  const text = useText();
  const { createAccount, login } = messages.app.preRegistration;
  const { ONBOARDING_NEW_FLOW_CREATE_ACCOUNT, ONBOARDING_NEW_FLOW_LOGIN } = ANALYTICS_EVENTS;
  return (
    <View style={styles.buttons}>
      <Button
        testId={testID.onboarding_btn_register}
        analyticsEvent={isFromCarousal ? ONBOARDING_NEW_FLOW_CREATE_ACCOUNT : undefined}
        onPress={() => navigateAnotherStackWithParams(AUTH, linkRegister)}
      >
        {signUpButtonCustomText || text(createAccount)}
      </Button>
      <DarkButton
        testId={testID.BTN_LOGIN}
        analyticsEvent={isFromCarousal ? ONBOARDING_NEW_FLOW_LOGIN : undefined}
        onPress={() => navigateAnotherStackWithParams(AUTH, linkLogIn)}
      >
        {loginButtonCustomText || text(login)}
      </DarkButton>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { width: '100%', gap: sizes.SPACING_S },
});
