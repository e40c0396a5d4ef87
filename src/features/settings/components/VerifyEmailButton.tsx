import { useState } from 'react';
import { View } from 'react-native';
import { EMAIL_VERIFY_SCREENS_TYPES } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { SETTINGS_EMAIL_VERIFY_SCREEN } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BottomPopup } from '#/ui/sheet/BottomPopup';
import { TapCover } from './TapCover';

const { commons, settings } = messages.app;

/** Leads to the verification, or tells an account that is too young why not. */
export function VerifyEmailButton({ isOldEnough, disabled }: { isOldEnough: boolean; disabled: boolean }) {
  const text = useText();
  const [hasAskedWhy, setHasAskedWhy] = useState(false);
  const { title, description } = settings.emailVerify.newUserInterval;
  return (
    <View>
      <Button
        testId="button-verify"
        disabled={disabled || !isOldEnough}
        onPress={() => navigate(SETTINGS_EMAIL_VERIFY_SCREEN, { mode: EMAIL_VERIFY_SCREENS_TYPES.SETTINGS })}
      >
        {text(settings.email.verify)}
      </Button>
      {!isOldEnough && <TapCover label={text(title)} onPress={() => setHasAskedWhy(true)} />}
      <BottomPopup
        isVisible={hasAskedWhy && !isOldEnough}
        title={text(title)}
        description={text(description)}
        buttonCloseText={text(commons.navigation.close)}
        onClosePress={() => setHasAskedWhy(false)}
      />
    </View>
  );
}
