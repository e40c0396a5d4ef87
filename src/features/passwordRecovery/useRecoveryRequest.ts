import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { navigate } from '#/core/navigation/navigationService';
import { AUTH_FORGOT_PASSWORD } from '#/core/routes';
import { UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { useRequest } from '#/ui/useRequest';

/** Asks for the recovery e-mail. */
export function useRecoveryRequest(email?: string | null) {
  const dispatch = useDispatch();
  const text = useText();
  const { send } = useRequest(UserActions.recoverPassword);
  /** Why the last e-mail wasn't sent; empty where nobody has said it. */
  const [failure, setFailure] = useState<string>();

  async function sendRequest(showToast = false) {
    if (!email) return navigate(AUTH_FORGOT_PASSWORD);
    const onFailure = (refusal: unknown) => {
      setFailure(readRefusal(refusal).message);
      return true;
    };
    if (!(await send({ email }, onFailure))) return;
    setFailure(undefined);
    const message = text(messages.app.verifyEmail.emailResend);
    if (showToast) dispatch(AppNotificationActions.addNotification({ message, icon: 'check-circle' }));
  }

  return { sendRequest, isUnsent: failure !== undefined || !email, reason: failure };
}
