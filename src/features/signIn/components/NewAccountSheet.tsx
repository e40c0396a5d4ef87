import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSelect } from '#/core/store/useSelect';
import { selectSocialAccessToken } from '#/core/token/tokenSelectors';
import {
  isInProgress,
  selectEmail,
  selectShouldCreateNewAccount,
  selectSignUpService,
} from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Border } from '#/ui/layout/Border';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { H4, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { getSocialService } from '../getSocialService';

/** Asks whether somebody who came with a social account, but isn't known here, wants an account. */
export function NewAccountSheet() {
  const dispatch = useDispatch();
  const text = useText();
  const isAsked = useSelect(selectShouldCreateNewAccount);
  const email = useSelect(selectEmail);
  const signUpService = useSelect(selectSignUpService);
  const accessToken = useSelect(selectSocialAccessToken);
  const isRunning = Boolean(useSelect(isInProgress));
  const [isConfirmed, setIsConfirmed] = useState(false);

  const cancel = () => dispatch(UserActions.setShouldCreateAccount(false));

  useEffect(() => {
    // The question outlives a restart, the token doesn't.
    if (isAsked && !accessToken) dispatch(UserActions.setShouldCreateAccount(false));
  }, [dispatch, isAsked, accessToken]);

  function createNewSocialAccount() {
    setIsConfirmed(true);
    const create = getSocialService<(credential: never) => { type: string }>({
      signUpService,
      createFBAccount: UserActions.facebookTokenSuccess,
      createAppleAccount: UserActions.appleTokenSuccess,
      createNewGoogleAccount: UserActions.googleTokenSuccess,
    });
    if (create) dispatch(create({ accessToken } as never));
  }

  const { newAccount, createAccountDesc, yesCreate, cancel: cancelText } = messages.app.auth.login;
  return (
    <BottomModalWithContainer
      isVisible={isAsked && Boolean(accessToken)}
      onClose={() => {
        setIsConfirmed(false);
        if (isAsked) cancel();
      }}
      accessibilityLabel={text(newAccount)}
      styleContainer={styles.card}
    >
      <H4>{text(newAccount)}</H4>
      <PS style={styles.question}>{text(createAccountDesc, { email })}</PS>
      <Button inProgress={isConfirmed && isRunning} onPress={createNewSocialAccount}>
        {text(yesCreate)}
      </Button>
      <Border style={styles.rule} />
      <Button variant={BUTTON_VARIANTS.QUATERNARY} onPress={cancel}>
        {text(cancelText)}
      </Button>
    </BottomModalWithContainer>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: sizes.SPACING_S },
  question: { color: colors.TEXT_GREY_MEDIUM, textAlign: 'center' },
  rule: { flex: 0 },
});
