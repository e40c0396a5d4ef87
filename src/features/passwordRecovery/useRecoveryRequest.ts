import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { navigate } from '#/core/navigation/navigationService';
import { AUTH_FORGOT_PASSWORD } from '#/core/routes';
import { UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';
import { useRequest } from '#/ui/useRequest';

/** Asks for the recovery e-mail. A refusal looks like a success, so that nobody can find out who has an account. */
export function useRecoveryRequest(email?: string | null) {
  const dispatch = useDispatch();
  const text = useText();
  const { send } = useRequest(UserActions.recoverPassword);
  const [hasFailed, setHasFailed] = useState(false);

  function sendRequest(showToast = false) {
    if (!email) return navigate(AUTH_FORGOT_PASSWORD);
    const onSent = () => {
      setHasFailed(false);
      const message = text(messages.app.verifyEmail.emailResend);
      if (showToast) dispatch(AppNotificationActions.addNotification({ message, icon: 'check-circle' }));
    };
    const onFailure = (failure: unknown) => {
      if (readRefusal(failure).isFinal) onSent();
      else setHasFailed(true);
      return true;
    };
    void send({ email }, onFailure).then((isSent) => isSent && onSent());
  }

  return { sendRequest, isUnsent: hasFailed || !email };
}
