import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { useRequest } from '#/ui/useRequest';

/** Asks for the e-mail with the link and the code. `mode` tells the link where to return. */
export function useVerificationEmail(mode?: string) {
  const dispatch = useDispatch();
  const text = useText();
  const { run } = useRequest(UserActions.requestEmailCode);
  /** Why the last e-mail wasn't sent; empty where nobody has said it. */
  const [failure, setFailure] = useState<string>();

  async function send() {
    try {
      await run(mode ? { mode } : {});
      setFailure(undefined);
    } catch (refusal) {
      const { isCancelled, message } = readRefusal(refusal);
      if (!isCancelled) setFailure(message);
      throw refusal;
    }
  }

  function resend(icon: string) {
    const message = text(messages.app.settings.verifyemailNew.enterpin.resendToast);
    send().then(() => dispatch(AppNotificationActions.addNotification({ message, icon })), tellRefusal(dispatch));
  }

  return { send, resend, failure };
}
