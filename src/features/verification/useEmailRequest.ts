import { useRef } from 'react';
import { useDispatch } from 'react-redux';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { UserActions } from '#/core/user/userSlice';
import messages, { useText } from '#/i18n/messages';

/** Asks for the e-mail with the link and the code, one request at a time. `mode` tells the link where to return. */
export function useEmailRequest(mode?: string) {
  const dispatch = useDispatch();
  const text = useText();
  const isOnItsWay = useRef(false);

  function send(onSent?: () => void) {
    if (isOnItsWay.current) return;
    isOnItsWay.current = true;
    const end = () => void (isOnItsWay.current = false);
    const succeed = () => {
      end();
      onSent?.();
    };
    dispatch(UserActions.requestEmailCode(mode ? { mode } : {}, succeed, end));
  }

  function resend(icon: string) {
    const message = text(messages.app.settings.verifyemailNew.enterpin.resendToast);
    send(() => dispatch(AppNotificationActions.addNotification({ message, icon })));
  }

  return { send, resend };
}
