import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSelect } from '#/core/store/useSelect';
import type { LoginType } from '#/core/user/loginType';
import { isInProgress } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { colors, sizes } from '#/ui/theme/theme';
import { ToasterError } from '#/ui/toaster/toasters';
import type { useEmailForm } from '../useEmailForm';
import { DarkButton } from './DarkButton';
import { SocialsSignInBlock } from './SocialsSignInBlock';

type Props = PropsWithChildren<{
  emailForm: ReturnType<typeof useEmailForm>;
  onSocialButtonPress: (type: LoginType) => void;
}>;

/** The choice of a way in, or in its place the card with the children: the fields of the form around. */
export function SignInWays({
  emailForm: { isFormShown, showForm, fade, growth },
  onSocialButtonPress,
  children,
}: Props) {
  const text = useText();
  const inProgress = useSelect(isInProgress);
  const { values, error, submitting } = useFormStatus<{ socialWay?: string }>();
  const { createAccount, welcome } = messages.app.onboarding;
  return isFormShown ? (
    <Animated.View key="form" style={[styles.column, styles.card, fade, growth]}>
      {error && <ToasterError icon="info-filled" description={error} />}
      {children}
      <Button variant={BUTTON_VARIANTS.SECONDARY} onPress={() => showForm(false)}>
        {text(createAccount.email.otherMethod)}
      </Button>
    </Animated.View>
  ) : (
    <Animated.View key="choice" style={[styles.column, fade]}>
      <SocialsSignInBlock
        hideBorder
        inProgress={submitting ? values.socialWay : inProgress}
        onSocialButtonPress={onSocialButtonPress}
      />
      <DarkButton onPress={() => showForm(true)}>{text(welcome.button.continue)}</DarkButton>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', gap: sizes.SPACING_S },
  card: { padding: sizes.SPACING_BASE, borderRadius: sizes.RADIUS_L, backgroundColor: colors.BACKGROUND_WHITE },
});
