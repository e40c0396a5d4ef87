import { call, delay, put, select } from 'typed-redux-saga';
import type { RootState } from '#/app/reducers';
import { AppNotificationActions, type AppNotice } from '#/core/appNotification/appNotificationSlice';
import messages, { formatMessage } from '#/i18n/messages';
import { activeSessions } from '#/platform/activeSessions';
import type { FoundEntry } from '../entries';
import { setStage, settle, unsettledRequests } from '../stages';
import { updateStored } from '../stored';

/* How the user hears later of a request whose answer got lost. At once `handleError` tells. */

/** The bag is as full as before, or it is not, and who is let in still has an account: nobody needs to be told. */
const PLAIN_TO_SEE = ['preScanMulti', 'recycleBag', 'deleteAccount'];

/** The keys of what was cut off: on the way to this endpoint, or to any that isn't plain to see. Names them once. */
export async function takeCutOff(endpoint?: string) {
  const elsewhere = await activeSessions.list();
  const keys = unsettledRequests().flatMap(({ key, stage, once, session, ...one }) => {
    const isMeant = endpoint ? one.endpoint === endpoint : !PLAIN_TO_SEE.includes(one.endpoint);
    return stage === 'cut off' && once && isMeant && !elsewhere.includes(session) ? key : [];
  });
  for (const key of keys) {
    updateStored(key, { isUserTold: true });
    setStage(key, 'doubted');
  }
  return keys;
}

/** Says that something from the last session wasn't confirmed: by default until it is known what has become of it. */
export function* tellCutOff(endpoint?: string) {
  const keys = yield* call(takeCutOff, endpoint);
  const message = formatMessage(messages.app.form.error.unconfirmedLastTime);
  if (keys.length)
    yield* put(AppNotificationActions.addNotification({ message, doubtedKeys: endpoint ? undefined : keys }));
}

/** Tells of something that got lost and is done. It is settled once the user has read the notice. */
export function* tellFound({ key, fingerprint, date }: FoundEntry, notice: AppNotice) {
  setStage(key, 'shown');
  yield* put(AppNotificationActions.addNotification({ ...notice, found: { key, fingerprint, date } }));
  yield* delay(2); // notices of the same millisecond share their id, and close together
}

/** The notice has been in front for long enough, or the user has closed it. */
export function* settleRead({ id }: { id: number }) {
  const notices = yield* select(({ appNotification }: RootState) => appNotification.notifications);
  const found = notices.find((notice) => notice.id === id)?.found;
  if (found) settle(found.key, found);
}
