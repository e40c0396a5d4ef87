import { useEffect, useEffectEvent } from 'react';
import { navigate } from '#/core/navigation/navigationService';
import type { AUTH_RECOVER_PASSWORD_CODE } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectEmail } from '#/core/user/userSelectors';
import messages from '#/i18n/messages';
import { WhiteScreenWithHeader } from '#/ui/layout/WhiteScreenWithHeader';
import { CheckYourInbox } from '../components/CheckYourInbox';
import { useRecoveryRequest } from '../useRecoveryRequest';

type Props = { linkRecoverPasswordCode: typeof AUTH_RECOVER_PASSWORD_CODE; email?: string };

const { inboxHeader, inboxDesc1, inboxDesc2 } = messages.app.auth.login.forgotPassword;
const { didntget, tapResend, openMailApp } = messages.app.common.email;

/** Sends the recovery e-mail whenever it opens: the link in the last one may be dead by now. */
export function EmailVerifyScreen({ linkRecoverPasswordCode, email }: Props) {
  const ownEmail = useSelect(selectEmail);
  const { sendRequest, isUnsent } = useRecoveryRequest(email);

  const sendFirstRequest = useEffectEvent(() => {
    if (email) sendRequest();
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
