import { call, delay, race } from 'typed-redux-saga';
import { getNotification } from '#/api/rest/endpoints';
import { waitForRenewal } from '#/api/rest/waitForRenewal';
import type { AppActions } from '#/core/app/appSlice';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { DASHBOARD, NEWS_CENTER_INNER_DASHBOARD } from '#/core/routes';
import { PATIENCE } from './waitForOutcome';

/** Fetches one news item and shows it. False when there is none to show. */
export function* openNews(notificationId: string) {
  try {
    yield* call(waitForRenewal);
    const { answer } = yield* race({
      answer: call(async () => getNotification({ notificationId })),
      late: delay(PATIENCE),
    });
    if (!answer?.body.result) return false;
    navigateAnotherStackWithParams(DASHBOARD, NEWS_CENTER_INNER_DASHBOARD, { item: answer.body.result });
    return true;
  } catch {
    return false;
  }
}

export function* getSingleNotification({ data }: Pick<ReturnType<typeof AppActions.getSingleNotification>, 'data'>) {
  yield* call(openNews, data);
}
