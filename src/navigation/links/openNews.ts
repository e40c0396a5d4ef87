import { call, delay, race } from 'typed-redux-saga';
import type { NewsItem } from '#/api/records/newsItem';
import type { Answer } from '#/api/rest/Api';
import { getNotification } from '#/api/rest/endpoints';
import { request } from '#/api/rest/request';
import type { AppActions } from '#/core/app/appSlice';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { DASHBOARD, NEWS_CENTER_DASHBOARD, NEWS_CENTER_INNER_DASHBOARD } from '#/core/routes';
import { noteUser } from './noteUser';
import { PATIENCE } from './waitForApp';

/** Fetches one news item and shows it. Where that fails, the news center can say so and try again. */
export function* openNews(notificationId: string) {
  const isUserStillThere = noteUser();
  try {
    const { answer } = yield* race({
      answer: call(request<Answer<NewsItem>>, getNotification, { notificationId }),
      late: delay(PATIENCE),
    });
    if (answer && (yield* isUserStillThere()))
      navigateAnotherStackWithParams(DASHBOARD, NEWS_CENTER_INNER_DASHBOARD, { item: answer.result });
  } catch {
    if (yield* isUserStillThere()) navigateAnotherStackWithParams(DASHBOARD, NEWS_CENTER_DASHBOARD);
  }
}

export function* getSingleNotification({ data }: Pick<ReturnType<typeof AppActions.getSingleNotification>, 'data'>) {
  yield* call(openNews, data);
}
