import { useState } from 'react';
import { useOnMount } from '#/core/components/useOnMount';
import { EMAIL_VERIFY_SCREENS_TYPES } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { EMAIL_VERIFY_CODE, SETTINGS_EMAIL_VERIFY_CODE } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { isEmailVerifyInProgress, selectEmail, selectEmailVerifyDate } from '#/core/user/userSelectors';
import { CheckYourInbox } from '#/features/passwordRecovery/components/CheckYourInbox';
import { LINK_LIFE } from '#/features/passwordRecovery/passwordRules';
import messages from '#/i18n/messages';
import { WhiteScreenWithHeader } from '#/ui/layout/WhiteScreenWithHeader';
import { isSmallScreenHeight600 } from '#/ui/theme/scaling';
import { useFollowedLink } from '../useFollowedLink';
import { useVerificationEmail } from '../useVerificationEmail';

const texts = messages.app.settings.verifyemailNew;

/** Has the verification e-mail sent, unless one whose link is still good is waiting in the inbox. */
export function EmailVerifyScreen({ mode }: { mode?: string }) {
  const email = useSelect(selectEmail);
  const [openedAt] = useState(() => Date.now());
  const sentAt = useSelect(selectEmailVerifyDate) ?? 0;
  const isWaiting = useSelect(isEmailVerifyInProgress) && openedAt - sentAt < LINK_LIFE;
  const { send, resend, failure } = useVerificationEmail(mode);
  const codeRoute = mode === EMAIL_VERIFY_SCREENS_TYPES.SETTINGS ? SETTINGS_EMAIL_VERIFY_CODE : EMAIL_VERIFY_CODE;

  useOnMount(() => {
    // The page itself tells of a failure.
    if (!isWaiting) send().catch(() => undefined);
  });

  useFollowedLink(mode);

  return (
    <WhiteScreenWithHeader>
      <CheckYourInbox
        email={email}
        isUnsent={failure !== undefined && !isWaiting}
        reason={failure}
        hasPicture={!isSmallScreenHeight600}
        textHeader={texts.title}
        textDesc1={texts.des1}
        textDesc2={texts.des2}
        didntgetText={texts.des3}
        resendText={texts.resendNote}
        submitBtnText={texts.submitBtnText}
        sendRequest={() => resend('check')}
        handleEnterManuallyPress={() => navigate(codeRoute, { mode })}
      />
    </WhiteScreenWithHeader>
  );
}
