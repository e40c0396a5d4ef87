import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { useDispatch } from 'react-redux';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import messages, { useText } from '#/i18n/messages';
import { askUser } from '#/ui/askUser';

/**
 * Asks before the user's balance pays. The question outlives its page, which a push may have left: a "yes" pays nothing
 * then, and its user is told so.
 */
export function useConsent(about?: string): typeof askUser {
  const text = useText();
  const dispatch = useDispatch();
  const navigation = useContext(NavigationContext);

  return async (...question) => {
    const isYes = await askUser(...question);
    if (!isYes || !navigation || navigation.isFocused()) return isYes;
    const message = text(messages.app.form.error.transactionFailed);
    dispatch(AppNotificationActions.addNotification({ title: about, message }));
    return false;
  };
}
