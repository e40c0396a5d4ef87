import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { useDispatch } from 'react-redux';
import { followStages, isDone } from '#/api/lostAnswers/stages';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import messages, { useText } from '#/i18n/messages';
import { closeAlerts } from '#/platform/alert';
import { askUser } from '#/ui/askUser';

/**
 * Asks before the user's balance pays. The question outlives its page, which a push may have left: a "yes" pays nothing
 * then, and its user is told so. Whether to pay again what got lost, under `lostKey`, is no question once it is found.
 */
export function useAskBeforePaying(about?: string) {
  const text = useText();
  const dispatch = useDispatch();
  const navigation = useContext(NavigationContext);

  return async (lostKey: string | undefined, ...question: Parameters<typeof askUser>) => {
    const stop = followStages((key) => key === lostKey && isDone(key) && closeAlerts());
    const isYes = await askUser(...question);
    stop();
    if (!isYes || !navigation || navigation.isFocused()) return isYes;
    const message = text(messages.app.form.error.transactionFailed);
    dispatch(AppNotificationActions.addNotification({ title: about, message }));
    return false;
  };
}
