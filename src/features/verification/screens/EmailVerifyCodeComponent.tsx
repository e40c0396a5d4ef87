import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { reset } from '#/core/navigation/navigationService';
import { PROFILE } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { isEmailVerified, selectEmail, selectEmailVerifiedMode } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { ResendLine } from '#/features/passwordRecovery/components/ResendLine';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { HEADER_HEIGHT } from '#/ui/header/headerHeight';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { VyHeaderTitle } from '#/ui/header/VyHeaderTitle';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { WhiteScreenWithHeader } from '#/ui/layout/WhiteScreenWithHeader';
import { Bold } from '#/ui/text/Bold';
import { P } from '#/ui/text/Text';
import { isSmallScreenHeightBase } from '#/ui/theme/scaling';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { CodeField } from '../components/CodeField';
import { CodeForm } from '../components/CodeForm';
import { KeyboardBar } from '../components/KeyboardBar';
import { emailReturnRoute } from '../flowRoutes';
import { returnTo, type StackNavigation } from '../returnTo';
import { useFollowedLink } from '../useFollowedLink';
import { useVerificationEmail } from '../useVerificationEmail';
import { CODE_LENGTH } from '../verificationRules';

const texts = messages.app.settings.verifyemailNew.enterpin;

/** What stands between the code and the keyboard, and a gap above it. */
const FOOTER_HEIGHT = 140;

/** Takes the code from the verification e-mail. */
export function EmailVerifyCodeComponent({ mode }: { mode?: string }) {
  const navigation = useNavigation<StackNavigation>();
  const text = useText();
  const email = useSelect(selectEmail);
  const isVerified = useSelect(isEmailVerified);
  const { resend } = useVerificationEmail();

  function finish(tell: () => void) {
    if (navigation.getState().routeNames.includes(PROFILE)) reset(PROFILE);
    else returnTo(emailReturnRoute(mode), navigation);
    tell();
  }

  return (
    <WhiteScreenWithHeader disableHeader>
      <View style={styles.header}>
        <VyHeaderBackButton styleWrapper={styles.back} />
        <VyHeaderTitle title={texts.header} />
      </View>
      <CodeForm
        name="codeEmailForm"
        check={UserActions.verifyEmail}
        successText={messages.app.verifyEmail.emailVerified}
        isVerified={isVerified}
        onVerified={finish}
      >
        {({ invalid, submitting, submit, reset: forgetCode }) => (
          <>
            <FollowedLink mode={mode} />
            <ScrollContainer keyboardAware extraScrollHeight={FOOTER_HEIGHT} contentContainerStyle={styles.column}>
              <P style={styles.centred}>
                {text(texts.des1)} <Bold>{email}</Bold> {text(texts.des2, { number: CODE_LENGTH })}
              </P>
              <CodeField />
              <ResendLine
                question={text(texts.bottomNote)}
                action={text(texts.resendText)}
                onPress={() => {
                  forgetCode();
                  resend('check-circle');
                }}
              />
            </ScrollContainer>
            <View style={styles.footer}>
              <Button disabled={invalid || submitting} inProgress={submitting} onPress={submit}>
                {text(texts.button)}
              </Button>
            </View>
          </>
        )}
      </CodeForm>
      <KeyboardBar closeText={text(texts.close)} />
    </WhiteScreenWithHeader>
  );
}

function FollowedLink({ mode }: { mode?: string }) {
  const { submitting, submitSucceeded } = useFormStatus();
  // An e-mail that was sent again from here belongs to no flow.
  const hasFlow = Boolean(useSelect(selectEmailVerifiedMode));
  useFollowedLink(hasFlow ? mode : undefined, submitting || submitSucceeded);
  return null;
}

const styles = StyleSheet.create({
  header: {
    height: HEADER_HEIGHT,
    ...centred,
    borderBottomWidth: 1,
    borderBottomColor: colors.BORDER_GREY,
  },
  back: { position: 'absolute', left: 0 },
  column: { gap: sizes.SPACING_M, padding: sizes.SPACING_M },
  centred: { textAlign: 'center' },
  footer: {
    paddingHorizontal: sizes.SPACING_BASE,
    paddingVertical: isSmallScreenHeightBase ? sizes.SPACING_XS : sizes.SPACING_BASE,
  },
});
