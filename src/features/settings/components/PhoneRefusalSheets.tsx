import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { TakenPhone } from '#/assets/illustrations/PhoneDrawing';
import { nexmoConcurrentRequestNotice } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { useFormStatus } from '#/ui/form/useFormStatus';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { P } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';
import { BottomPopupModel } from './BottomPopupModel';

const { auth, commons, form, settings } = messages.app;

type Props = { /** Leads to where the code is typed that is on its way. */ onPending: () => void };

/** Explains two of the phone form's refusals: a taken number once, a code that is on its way every time. */
export function PhoneRefusalSheets({ onPending }: Props) {
  const text = useText();
  const { error, submitting } = useFormStatus();
  const [isTakenTold, setIsTakenTold] = useState(false);
  const { title, des, btnText } = settings.phoneNumber.alreadyUse;
  return (
    <>
      {!submitting && error === nexmoConcurrentRequestNotice && <PendingNotice onConfirm={onPending} />}
      <BottomPopupModel
        isVisible={!isTakenTold && error === text(form.error.phoneAlreadyExist)}
        close={() => setIsTakenTold(true)}
        icon={TakenPhone}
        title={text(title)}
        des={text(des)}
        buttonText={text(btnText)}
      />
    </>
  );
}

function PendingNotice({ onConfirm }: { onConfirm: () => void }) {
  const text = useText();
  const [isVisible, setIsVisible] = useState(true);
  const hide = () => setIsVisible(false);
  function confirm() {
    hide();
    onConfirm();
  }
  const notice = text(auth.validatePhone.phoneBeingVerified);
  return (
    <DynamicModal isVisible={isVisible} onClose={hide} accessibilityLabel={notice}>
      <P style={styles.notice}>{notice}</P>
      <Button testId="btn-close-modal" onPress={confirm}>
        {text(commons.navigation.ok)}
      </Button>
    </DynamicModal>
  );
}

const styles = StyleSheet.create({ notice: { marginBottom: sizes.SPACING_M, textAlign: 'center' } });
