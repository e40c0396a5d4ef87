import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSelect } from '#/core/store/useSelect';
import { selectAppleCredential, selectSocialAccessToken } from '#/core/token/tokenSelectors';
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
import { Heading, PS } from '#/ui/text/Text';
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
  const appleCredential = useSelect(selectAppleCredential);
  const isRunning = Boolean(useSelect(isInProgress));
  const [isConfirmed, setIsConfirmed] = useState(false);

  const cancel = () => dispatch(UserActions.setShouldCreateAccount(false));

  const signUp = getSocialService<UnknownAction | undefined>({
    signUpService,
    createFBAccount: accessToken ? UserActions.facebookTokenSuccess({ accessToken }) : undefined,
    createAppleAccount: appleCredential ? UserActions.appleTokenSuccess(appleCredential) : undefined,
    createNewGoogleAccount: accessToken ? UserActions.googleTokenSuccess({ accessToken }) : undefined,
  });
  const canSignUp = Boolean(signUp);

  useEffect(() => {
    // The question outlives a restart, the credential doesn't.
    if (isAsked && !canSignUp) dispatch(UserActions.setShouldCreateAccount(false));
  }, [dispatch, isAsked, canSignUp]);

  function createNewSocialAccount() {
    if (!signUp) return;
    setIsConfirmed(true);
    // A failure has ended the sign-in, so a new try counts as running again.
    if (!isRunning) dispatch(UserActions.setShouldCreateAccount(true));
    dispatch(signUp);
  }

  const { newAccount, createAccountDesc, yesCreate, cancel: cancelText } = messages.app.auth.login;
  return (
    <BottomModalWithContainer
      isVisible={isAsked && canSignUp}
      onClose={() => {
        setIsConfirmed(false);
        if (isAsked) cancel();
      }}
      styleContainer={styles.card}
    >
      <Heading>{text(newAccount)}</Heading>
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
