import { put } from 'typed-redux-saga';
import messages, { formatMessage } from '#/i18n/messages';
import { AppNotificationActions } from './appNotificationSlice';

/** Tells of a request of the last session. */
export function* tellUnconfirmed() {
  const message = formatMessage(messages.app.form.error.unconfirmedLastTime);
  yield* put(AppNotificationActions.addNotification({ message }));
}
