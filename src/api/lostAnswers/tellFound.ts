import { delay, put, select } from 'typed-redux-saga';
import type { RootState } from '#/app/reducers';
import { AppNotificationActions, type AppNotice } from '#/core/appNotification/appNotificationSlice';
import { every } from '#/core/workflow/watch';
import { setStage, settle } from './stages';

/** Tells of something that got lost and is done. It is settled once the user has read the notice. */
export function* tellFound(key: string, notice: AppNotice) {
  setStage(key, 'shown');
  yield* put(AppNotificationActions.addNotification({ ...notice, key }));
  yield* delay(2); // notices of the same millisecond share their id, and close together
}

/** The notice has been in front for long enough, or the user has closed it. */
function* settleRead({ id }: { id: number }) {
  const notices = yield* select(({ appNotification }: RootState) => appNotification.notifications);
  const { key, type: effect = '', date } = notices.find((notice) => notice.id === id) ?? {};
  if (key) settle(key, { effect, date });
}

export const foundWatchers = () => [
  every([AppNotificationActions.setRead, AppNotificationActions.removeNotification], settleRead),
];
