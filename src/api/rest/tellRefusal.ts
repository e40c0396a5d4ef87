import type { Dispatch } from '@reduxjs/toolkit';
import { put } from 'typed-redux-saga';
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

/** For a workflow whose request no screen waits for: that takes its `reject`, and once it has ended, `tell` says why. */
export function createRefusalNotice(type?: string) {
  let refusal: unknown;
  return {
    reject: (reason: unknown) => void (refusal = reason),
    *tell() {
      const { message } = readRefusal(refusal);
      if (message) yield* put(AppNotificationActions.addNotification({ message, type }));
    },
  };
}
