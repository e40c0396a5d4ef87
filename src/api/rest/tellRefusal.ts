import type { Dispatch } from '@reduxjs/toolkit';
import { readRefusal } from './readRefusal';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import type { Reject } from '#/core/store/fetchState';

/** The `reject` for a screen without a place for errors: what no popup has explained comes as a notice. */
export const tellRefusal =
  (dispatch: Dispatch, title?: string): Reject =>
  (refusal) => {
    const { message, isOffline, key } = readRefusal(refusal);
    const doubtedKeys = key ? [key] : undefined;
    if (message) dispatch(AppNotificationActions.addNotification({ title, message, isOffline, doubtedKeys }));
  };
