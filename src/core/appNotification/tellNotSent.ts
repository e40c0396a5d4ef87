import type { Action } from '@reduxjs/toolkit';
import { put } from 'typed-redux-saga';
import messages, { formatMessage } from '#/i18n/messages';
import { AppNotificationActions } from './appNotificationSlice';

export const notSentText = () => formatMessage(messages.app.receiptForm.EDIT.notifications.imageUpdateFail);

/** The worker for a failure whose screen has closed by now: a notice tells of it, and no other screen does. */
export const tellNotSent = (clearError: () => Action) =>
  function* tell() {
    yield* put(AppNotificationActions.addNotification({ message: notSentText(), icon: 'warning', type: 'error' }));
    yield* put(clearError());
  };
