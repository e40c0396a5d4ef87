import { useEffect, useEffectEvent } from 'react';
import { navigate } from '#/core/navigation/navigationService';
import type { AUTH_RECOVER_PASSWORD_CODE } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { recoverPasswordEmail, selectEmail, selectRecoverPasswordDate } from '#/core/user/userSelectors';
import messages from '#/i18n/messages';
import { WhiteScreenWithHeader } from '#/ui/layout/WhiteScreenWithHeader';
import { CheckYourInbox } from '../components/CheckYourInbox';
import { LINK_LIFE } from '../passwordRules';
import { useRecoveryRequest } from '../useRecoveryRequest';

type Props = { linkRecoverPasswordCode: typeof AUTH_RECOVER_PASSWORD_CODE; email?: string };

const { inboxHeader, inboxDesc1, inboxDesc2 } = messages.app.auth.login.forgotPassword;
const { didntget, tapResend, openMailApp } = messages.app.common.email;

/**
 * Sends the recovery e-mail, unless one that is still good is waiting in the inbox: another would make its code worthless,
 * and who looks it up may find the app ended by the system.
 */
export function EmailVerifyScreen({ linkRecoverPasswordCode, email }: Props) {
  const ownEmail = useSelect(selectEmail);
  const lastEmail = useSelect(recoverPasswordEmail);
  const sentAt = useSelect(selectRecoverPasswordDate) ?? 0;
  const { sendRequest, isUnsent } = useRecoveryRequest(email);

  const sendFirstRequest = useEffectEvent(() => {
    const isWaiting = email === lastEmail && Date.now() - sentAt < LINK_LIFE;
    if (email && !isWaiting) sendRequest();
  });
  useEffect(() => sendFirstRequest(), [email]);

  return (
    <CheckYourInbox
      email={email ?? ownEmail}
      isUnsent={isUnsent}
      textHeader={inboxHeader}
      textDesc1={inboxDesc1}
      textDesc2={inboxDesc2}
      didntgetText={didntget}
      resendText={tapResend}
      submitBtnText={openMailApp}
      sendRequest={() => sendRequest(true)}
      handleEnterManuallyPress={() => navigate(linkRecoverPasswordCode, { email })}
    />
  );
}

export const RecoverPasswordScreen = (props: Props) => (
  <WhiteScreenWithHeader>
    <EmailVerifyScreen {...props} />
  </WhiteScreenWithHeader>
);
