import { call, delay, race } from 'typed-redux-saga';
import type { NewsItem } from '#/api/records/newsItem';
import type { Answer } from '#/api/rest/Api';
import { getNotification } from '#/api/rest/endpoints';
import { request } from '#/api/rest/request';
import type { AppActions } from '#/core/app/appSlice';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { DASHBOARD, NEWS_CENTER_DASHBOARD, NEWS_CENTER_INNER_DASHBOARD } from '#/core/routes';
import { createStillHereWorkflow } from './createStillHereWorkflow';
import { LINK_TIMEOUT } from './waitForAppRoute';

/** Fetches one news item and shows it. Where that fails or takes long, the news center can say so and try again. */
export function* openNews(notificationId: string) {
  const isUserStillThere = createStillHereWorkflow();
  let item: NewsItem | undefined;
  try {
    const { answer } = yield* race({
      answer: call(request<Answer<NewsItem>>, getNotification, { notificationId }),
      late: delay(LINK_TIMEOUT),
    });
    item = answer?.result;
  } catch {
    // It isn't there either way.
  }
  if (!(yield* isUserStillThere())) return;
  if (item) navigateAnotherStackWithParams(DASHBOARD, NEWS_CENTER_INNER_DASHBOARD, { item });
  else navigateAnotherStackWithParams(DASHBOARD, NEWS_CENTER_DASHBOARD);
}

export function* getSingleNotification({ data }: Pick<ReturnType<typeof AppActions.getSingleNotification>, 'data'>) {
  yield* call(openNews, data);
}
