import { StyleSheet, View } from 'react-native';
import { AppleLogo, FacebookLogo, GoogleLogo } from '#/assets/brand/socialLogos';
import { testID } from '#/core/testID';
import { loginType, type LoginType } from '#/core/user/loginType';
import messages, { useText } from '#/i18n/messages';
import { appleSignIn } from '#/platform/appleSignIn';
import { facebookSignIn } from '#/platform/facebookSignIn';
import { Border } from '#/ui/layout/Border';
import { sizes } from '#/ui/theme/theme';
import { SocialButton } from './SocialButton';

type Props = {
  onSocialButtonPress: (type: LoginType) => void;
  /** The sign-in that is running. */
  inProgress?: string | boolean;
  hideBorder?: boolean;
};

/** A button for each service that this phone offers. */
export function SocialsSignInBlock({ onSocialButtonPress, inProgress, hideBorder = false }: Props) {
  const text = useText();
  const { facebook, google, apple } = messages.app.auth.main;
  const serving = (type: LoginType) => ({ inProgress: inProgress === type, onPress: () => onSocialButtonPress(type) });
  return (
    <View style={styles.column}>
      {facebookSignIn.isOffered && (
        <SocialButton
          icon={<FacebookLogo />}
          text={text(facebook)}
          testId={testID.onboarding_register_btn_facebook}
          {...serving(loginType.FACEBOOK)}
        />
      )}
      <SocialButton
        icon={<GoogleLogo />}
        text={text(google)}
        testId={testID.onboarding_register_btn_google}
        {...serving(loginType.GOOGLE)}
      />
      {appleSignIn.isSupported && (
        <SocialButton
          icon={<AppleLogo />}
          text={text(apple)}
          testId={testID.onboarding_register_btn_apple}
          {...serving(loginType.APPLE)}
        />
      )}
      {!hideBorder && (
        <View testID={testID.onboarding_register_border}>
          <Border text={text(messages.app.socialBlock.border.text)} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', gap: sizes.SPACING_S },
});
