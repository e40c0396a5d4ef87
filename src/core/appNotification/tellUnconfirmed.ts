import { put } from 'typed-redux-saga';
import messages, { formatMessage } from '#/i18n/messages';
import { AppNotificationActions } from './appNotificationSlice';

/** Tells of requests of the last session; if their keys are given, until it is known what has become of them. */
export function* tellUnconfirmed(doubts?: string[]) {
  const message = formatMessage(messages.app.form.error.unconfirmedLastTime);
  yield* put(AppNotificationActions.addNotification({ message, doubts }));
}
